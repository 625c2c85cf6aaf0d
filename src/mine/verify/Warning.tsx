import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { useStore } from '../../shared/state/store';
import { DialogPanel } from '../../shared/ui/DialogPanel';
import { Face } from '../../shared/ui/Face';
import { useTexts } from '../../shared/words/texts';
import * as texts from './texts';

/** The picture that the team will compare. */
export default function Warning({ onContinue }: SheetProps<'modalAvertVerificationProfile'>) {
  const words = useTexts(texts.ProfileVerification);
  const { close, closeThen } = useSheet();
  const { profile_img } = useStore((state) => state.profileUpdate.userInfos);
  return (
    <DialogPanel
      head={<Face picture={profile_img} size={90} style={{ marginBottom: 16 }} />}
      title={words.averts}
      text={words.avertsDesc}
      action={{ label: words.continue, onPress: closeThen(onContinue) }}
      cancel={close}
    />
  );
}

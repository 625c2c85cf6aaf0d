/*
 * Tells the member that the action was blocked. The panel gets a cancel and no action, so the
 * dialog offers nothing to retry; closing is all it does.
 */
import { useSheet } from '../../shared/open/openSheet';
import { DialogPanel } from '../../shared/ui/DialogPanel';
import { useTexts } from '../../shared/words/texts';
import * as texts from './texts';

/** The service didn't let the member follow somebody. */
export default function FollowRefused() {
  const { blockedAction, blockedActionDesc } = useTexts(texts.FollowRefused);
  const { close } = useSheet();
  return (
    <DialogPanel
      icon="alert-circle-outline"
      title={blockedAction}
      text={blockedActionDesc}
      cancel={close}
    />
  );
}

import { StateView } from '../../shared/ui/StateView';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { GroupCreate } from '../texts';

/** What a group is. */
export function Intro({ onNext }: { onNext: () => void }) {
  const words = useTexts(GroupCreate);
  const { letsGo } = useTexts(Main);
  return (
    <StateView
      icon="account-group"
      sticker="💜"
      title={words.groupInfo1}
      text={words.groupInfo2}
      action={{ label: letsGo, onPress: onNext }}
    />
  );
}

import { useRoute } from '@react-navigation/native';
import { Shell } from '../shared/words/common';
import { StateView } from '../shared/ui/StateView';
import { useTexts } from '../shared/words/texts';

/** Stands in for the screens that aren't built yet; `npm run unbuilt` lists them. */
export function UnbuiltScreen() {
  const texts = useTexts(Shell);
  const { name } = useRoute();
  return <StateView kind="empty" icon="hammer-wrench" title={texts.soon} text={name} />;
}

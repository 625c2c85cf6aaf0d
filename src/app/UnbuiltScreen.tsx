import { useRoute } from '@react-navigation/native';
import { Shell } from './texts';
import { StateView } from './ui/StateView';
import { useTexts } from './ui/texts';

/** Stands in for the screens that aren't built yet; `npm run unbuilt` lists them. */
export function UnbuiltScreen() {
  const texts = useTexts(Shell);
  const { name } = useRoute();
  return <StateView kind="empty" icon="hammer-wrench" title={texts.soon} text={name} />;
}

import { deviceFacts } from '../../platform/device';
import { openStorePage } from '../../platform/review';
import { useTexts } from '../../app/ui/texts';
import { GateCard } from './GateCard';
import * as texts from './texts';

/** This version of the app is too old for the service. */
export default function Update() {
  const { title, desc, desc2, appStore, playStore, update } = useTexts(texts.Update);
  const store = deviceFacts().platform === 'ios' ? appStore : playStore;
  return (
    <GateCard
      title={title}
      text={`${desc} ${store} ${desc2}`}
      notice={{}}
      action={{ label: update, onPress: () => void openStorePage() }}
    />
  );
}

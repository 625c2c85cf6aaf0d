import { deviceFacts } from '../../platform/device';
import { restart } from '../../platform/restart';
import { openStorePage } from '../../platform/review';
import { useTexts } from '../../shared/words/texts';
import { GateCard } from './GateCard';
import * as texts from './texts';

/** This version of the app is too old for the service. */
export default function Update() {
  const { title, desc, desc2, appStore, playStore, update } = useTexts(texts.Update);
  const store = deviceFacts().platform === 'ios' ? appStore : playStore;
  async function getNewest() {
    // Without a store, as in a browser, a new start brings the newest version.
    if (!(await openStorePage())) await restart();
  }

  return (
    <GateCard
      title={title}
      text={`${desc} ${store} ${desc2}`}
      notice={{}}
      action={{ label: update, onPress: () => void getNewest() }}
    />
  );
}

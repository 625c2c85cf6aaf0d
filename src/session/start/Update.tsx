import { useState } from 'react';
import { deviceFacts } from '../../platform/device';
import * as stores from '../../platform/store';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { GateCard } from './GateCard';
import * as texts from './texts';

/** This version of the app is too old for the service. */
export default function Update() {
  const { title, desc, desc2, appStore, playStore, update, lookFor } = useTexts(texts.Update);
  const [busy, setBusy] = useState(false);
  const store = deviceFacts().platform === 'ios' ? appStore : playStore;
  async function getNewest() {
    setBusy(true);
    if (!(await stores.update())) showToast(`${lookFor} ${store}`, 'long');
    setBusy(false);
  }

  return (
    <GateCard
      title={title}
      text={`${desc} ${store} ${desc2}`}
      notice={{}}
      action={{ label: update, busy, onPress: () => void getNewest() }}
    />
  );
}

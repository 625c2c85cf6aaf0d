import { pushScreen } from '../../../shared/open/navigation';
import { useStore } from '../../../shared/state/store';
import { Banner } from './Banner';

const open = 2;

/** The photo contest takes photos. */
export function Contest() {
  const isOpen = useStore((state) => state.mainReducer.vuzidirizoStatus === open);
  if (!isOpen) return null;
  return (
    <Banner
      picture="vuzidirizo"
      title="VuzidIrizo"
      text="Participation ouverte"
      onPress={() => pushScreen('VuzidIrizo')}
    />
  );
}

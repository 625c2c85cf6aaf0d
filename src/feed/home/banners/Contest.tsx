import { pushScreen } from '../../../shared/open/navigation';
import { useContestOpen } from '../top/measures';
import { Banner } from './Banner';

/** The way to the photo contest while it takes photos. */
export function Contest() {
  if (!useContestOpen()) return null;
  return (
    <Banner
      picture="vuzidirizo"
      title="VuzidIrizo"
      text="Participation ouverte"
      onPress={() => pushScreen('VuzidIrizo')}
    />
  );
}

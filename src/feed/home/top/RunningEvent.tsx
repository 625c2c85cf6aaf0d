import { pushScreen } from '../../../app/navigation';
import type { RouteName } from '../../../app/routes';
import type { StoreState } from '../../../app/store/store';
import { useStore } from '../../../app/store/store';
import type { PictureName } from '../../../app/ui/pictures/pictures';
import { Picture } from '../../../app/ui/pictures/Picture';
import { RoundButton } from '../../../app/ui/RoundButton';
import { Text } from '../../../app/ui/Text';

interface Event {
  runs: (state: StoreState['mainReducer']) => boolean;
  route: RouteName;
  name: string;
  picture?: PictureName;
}

/** The first one that runs is shown. */
const events: Event[] = [
  {
    runs: (state) => state.VEROZStatus,
    route: 'Veroz',
    name: 'Veroz',
    picture: 'verozNoOutline',
  },
  { runs: (state) => state.zuzozOdovStatus, route: 'ZuzozOdov', name: 'ZuzozOdov' },
  {
    runs: (state) => state.razareroStatus,
    route: 'RazareroHome',
    name: 'RazaRero',
    picture: 'razaRero',
  },
  {
    runs: (state) => state.dezarodaderStatus,
    route: 'DezarODader',
    name: 'DezarODader',
    picture: 'dezarODaderColored',
  },
  {
    runs: (state) => state.BlindTestStatus,
    route: 'BlindTest',
    name: 'Blind Test',
    picture: 'blindtest',
  },
  {
    runs: (state) => state.vuzidirizoStatus >= 2,
    route: 'VuzidIrizo',
    name: 'VuzidIrizo',
    picture: 'vuzidirizo',
  },
];

export function useRunningEvent(): Event | undefined {
  return useStore((state) => events.find(({ runs }) => runs(state.mainReducer)));
}

export function RunningEvent({ event: { name, picture, route } }: { event: Event }) {
  return (
    <RoundButton
      icon={picture ? <Picture name={picture} size={27} /> : <Text style={moon}>🌑</Text>}
      label={name}
      onPress={() => pushScreen(route)}
    />
  );
}

const moon = { fontSize: 25, lineHeight: 32 };

import { createTabNavigator } from '../../shared/stack/navigators';
import { added } from '../../shared/open/added';
import { Alongside } from '../../shared/open/Alongside';
import { lazyScreen } from '../../shared/open/later';
import { ScreenFrame } from '../../shared/stack/ScreenFrame';
import { Opened } from '../../shared/stack/Opened';
import { useColors } from '../../shared/ui/theme';
import { BottomNavigator } from './BottomNavigator';
import { tabMotion } from './tabMotion';
import { tabNames } from '../../shared/state/tabNames';

const Tab = createTabNavigator();
const bodies = tabNames.map((name) => lazyScreen(added.screens[name]!.load));

export function Tabs() {
  const { backgroundColor } = useColors();
  return (
    <>
      <Tab.Navigator
        screenOptions={{
          headerShown: false,
          animation: tabMotion,
          // The tabs that were opened before lie below this one.
          sceneStyle: { flex: 1, backgroundColor },
        }}
        screenLayout={({ children }) => (
          <ScreenFrame>
            {children}
            <Opened />
          </ScreenFrame>
        )}
        tabBar={(bar) => <BottomNavigator {...bar} />}
      >
        {tabNames.map((name, place) => (
          <Tab.Screen key={name} name={name} component={bodies[place]!} />
        ))}
      </Tab.Navigator>
      <Alongside />
    </>
  );
}

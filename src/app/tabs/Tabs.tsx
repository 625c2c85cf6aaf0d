import { createTabNavigator } from '../navigators';
import { lazyScreens } from '../lazyScreen';
import { ScreenFrame } from '../ScreenFrame';
import { Opened } from '../Opened';
import { screens } from '../routes';
import { useColors } from '../ui/theme';
import { UnbuiltScreen } from '../UnbuiltScreen';
import { BottomNavigator } from './BottomNavigator';
import { tabMotion } from './tabMotion';
import { tabNames } from './tabNames';

const Tab = createTabNavigator();
const built = lazyScreens(screens);

export function Tabs() {
  const { backgroundColor } = useColors();
  return (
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
      {tabNames.map((name) => (
        <Tab.Screen key={name} name={name} component={built[name] ?? UnbuiltScreen} />
      ))}
    </Tab.Navigator>
  );
}

import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { lazyScreen } from '../lazyScreen';
import { ScreenFrame } from '../ScreenFrame';
import { screens } from '../routes';
import { unbuiltScreen } from '../UnbuiltScreen';
import { BottomNavigator } from './BottomNavigator';

const Tab = createBottomTabNavigator();

export const tabNames = ['Home', 'Search', 'Messages', 'TovreGame', 'UserMenu'] as const;
export type TabName = (typeof tabNames)[number];

export function Tabs() {
  return (
    <Tab.Navigator
      screenOptions={{
        headerShown: false,
        sceneStyle: { flex: 1, backgroundColor: 'transparent' },
      }}
      screenLayout={ScreenFrame}
      tabBar={(bar) => <BottomNavigator {...bar} />}
    >
      {tabNames.map((name) => (
        <Tab.Screen key={name} name={name} component={lazyScreen(screens[name] ?? unbuiltScreen)} />
      ))}
    </Tab.Navigator>
  );
}

import { createStackNavigator } from '../../app/navigators';
import type { ReactNode } from 'react';
import { useEffect, useState } from 'react';
import { fetchScreens, lazyScreens } from '../../app/lazyScreen';
import { Lost } from '../../app/Lost';
import { PageLanguage } from '../../app/PageLanguage';
import Modal from '../../app/sheets/Modal';
import { ScreenFrame } from '../../app/ScreenFrame';
import { lookOptions, stackOptions } from '../../app/stackOptions';
import { LanguageContext } from '../../app/ui/texts';
import { ColorsContext, getThemeColor } from '../../app/ui/theme';
import { ChooseLanguage } from './ChooseLanguage';
import { deviceLanguage } from './deviceLanguage';
import HomeUnlogged from './HomeUnlogged';
import * as texts from './texts';

const Stack = createStackNavigator();

const next = {
  Register: () => import('./Register'),
  Forgot: () => import('./Forgot'),
};
const later = lazyScreens(next);

const over = lookOptions({ header: false, over: true, still: true });
const clear = lookOptions({ header: true, clear: true, tint: 'white', align: 'left' });

const Frame = ({ children }: { children: ReactNode }) => (
  <ScreenFrame failed={Lost}>{children}</ScreenFrame>
);

/** What can be opened without an account. */
export default function VisitorStack() {
  const [language, setLanguage] = useState(deviceLanguage);
  // One of them is most likely where the visitor goes from here.
  useEffect(() => {
    fetchScreens(next.Register, next.Forgot).catch(() => {});
  }, []);

  return (
    <LanguageContext value={language}>
      <PageLanguage />
      <ChooseLanguage value={setLanguage}>
        <ColorsContext value={getThemeColor('white')}>
          <Stack.Navigator
            screenOptions={{
              ...stackOptions,
              cardStyle: [stackOptions.cardStyle, { backgroundColor: '#960060' }],
            }}
            screenLayout={Frame}
          >
            <Stack.Screen
              name="HomeUnlogged"
              component={HomeUnlogged}
              options={{ headerShown: false }}
            />
            <Stack.Screen name="Modal" component={Modal} options={over} />
            <Stack.Screen
              name="Register"
              component={later.Register!}
              options={{ ...clear, title: texts.Register[language].title }}
            />
            <Stack.Screen
              name="Forgot"
              component={later.Forgot!}
              options={{ ...clear, title: texts.Forgot[language].title }}
            />
          </Stack.Navigator>
        </ColorsContext>
      </ChooseLanguage>
    </LanguageContext>
  );
}

import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { useStore } from '../state/store';
import { LanguageContext } from '../words/texts';
import { LetterSize } from './Text';
import { ColorsContext, getThemeColor } from './theme';

/** The member's colours and language and the size of the phone's letters, for all that is drawn inside. */
export function Look({ children }: { children: ReactNode }) {
  const theme = useStore((state) => state.mainReducer.theme);
  const language = useStore((state) => state.profileUpdate.userInfos.lang);
  const { fontScale } = useWindowDimensions();
  return (
    <ColorsContext value={getThemeColor(theme)}>
      <LanguageContext value={language === 'EN' ? 'EN' : 'FR'}>
        <LetterSize value={fontScale}>{children}</LetterSize>
      </LanguageContext>
    </ColorsContext>
  );
}

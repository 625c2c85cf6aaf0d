import type { ReactNode } from 'react';
import { useStore } from '../state/store';
import { LanguageContext } from '../words/texts';
import { ColorsContext, getThemeColor } from './theme';

/** The member's colours and language, for all that is drawn inside. */
export function Look({ children }: { children: ReactNode }) {
  const theme = useStore((state) => state.mainReducer.theme);
  const language = useStore((state) => state.profileUpdate.userInfos.lang);
  return (
    <ColorsContext value={getThemeColor(theme)}>
      <LanguageContext value={language === 'EN' ? 'EN' : 'FR'}>{children}</LanguageContext>
    </ColorsContext>
  );
}

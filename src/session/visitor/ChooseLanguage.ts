import { createContext } from 'react';
import type { Language } from '../../shared/words/texts';

/** Changes the language of the visitor's screens, which becomes that of the new account. */
export const ChooseLanguage = createContext<(language: Language) => void>(() => {});

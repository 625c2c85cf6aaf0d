import type { ThemeName } from '../shared/state/main';
import type { ChangeSettings, Credential } from './useSettings';
import type { Hidden } from '../shared/net/hidden';
import { bottomSheet, dialog, feature, screen } from '../shared/open/feature';

/** What is reported, as the screen that shows it tells it. */
export interface ReportSubject {
  /** Its name within a sentence: "le sondage de camille". */
  title: string;
  /** What it is, as the service calls it. */
  typeContent: string;
  idContent: string;
  /** Who is behind it. */
  idUser?: string | Hidden | null;
  pseudoUser?: string;
  /** 1: only words will do. */
  precision?: 0 | 1;
  /** 1: whoever is behind it isn't to be rated. */
  hideProfileNote?: 0 | 1;
  /** The address of a picture of the conversation that a message stood in. */
  sharedMsg?: string;
}

declare global {
  interface Screens {
    UserMenu: undefined;
    SettingsContent: undefined;
    /** Everything but "notifications" opens the settings of confidentiality. */
    SettingsCat: { type: 'notifications' | 'confidentiality'; title: string };
    ContentReport: ReportSubject;
    ReportInfo: undefined;
  }
  interface Sheets {
    modalTheme: { onChoose: (theme: ThemeName | 'auto') => void };
    modalPrivacyMentions: { chosen: number | null; onChoose: (value: number) => void };
    modalPrivacyActivity: { chosen: number | null; onChoose: (value: number) => void };
    modalConfirmPrivateSetAccount: { isPrivate: boolean; onChanged: () => void };
    modalDeleteAllContents: { onDeleted: () => void };
    modalInfosAccountModify: {
      credential: Credential;
      /** What the account has now, as the member edits it. */
      value: string;
      onChanged: ChangeSettings;
    };
    modalAccountDelete: undefined;
  }
}

export default feature({
  screens: {
    UserMenu: screen(() => import('./menu/UserMenu')),
    SettingsContent: screen(() => import('./SettingsContent'), {
      flat: true,
      title: { FR: 'Paramètres', EN: 'Settings' },
    }),
    SettingsCat: screen(() => import('./SettingsCat'), { flat: true, title: '' }),
    ContentReport: screen(() => import('./reports/ContentReport'), {
      flat: true,
      title: { FR: 'Signaler', EN: 'Report' },
    }),
    ReportInfo: screen(() => import('./reports/ReportInfo'), {
      title: { FR: 'Avertissements', EN: 'Warnings' },
    }),
  },
  sheets: {
    modalTheme: bottomSheet(() => import('./sheets/Theme')),
    modalPrivacyMentions: bottomSheet(() => import('./sheets/Mentions')),
    modalPrivacyActivity: bottomSheet(() => import('./sheets/Activity')),
    modalConfirmPrivateSetAccount: dialog(() => import('./sheets/PrivateAccount')),
    modalDeleteAllContents: dialog(() => import('./sheets/DeleteContents')),
    modalInfosAccountModify: bottomSheet(() => import('./sheets/ChangeCredential')),
    modalAccountDelete: bottomSheet(() => import('./sheets/DeleteAccount')),
  },
});

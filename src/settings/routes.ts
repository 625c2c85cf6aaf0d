/** What is reported, as the screen that shows it tells it. */
export interface ReportSubject {
  /** Its name within a sentence: "le sondage de camille". */
  title: string;
  /** What it is, as the service calls it. */
  typeContent: string;
  idContent: string;
  /** Who is behind it. */
  idUser?: string | null;
  pseudoUser?: string;
  /** 1: only words will do. */
  precision?: 0 | 1;
  /** 1: whoever is behind it isn't to be rated. */
  hideProfileNote?: 0 | 1;
  /** The address of a picture of the conversation that a message stood in. */
  sharedMsg?: string;
}

/** The screens of this folder, and what they are opened with. */
export interface SettingsRoutes {
  UserMenu: undefined;
  SettingsContent: undefined;
  /** Everything but "notifications" opens the settings of confidentiality. */
  SettingsCat: { type: 'notifications' | 'confidentiality'; title: string };
  ContentReport: ReportSubject;
  ReportInfo: undefined;
}

export const settingsScreens = {
  UserMenu: () => import('./menu/UserMenu'),
  SettingsContent: () => import('./SettingsContent'),
  SettingsCat: () => import('./SettingsCat'),
  ContentReport: () => import('./reports/ContentReport'),
  ReportInfo: () => import('./reports/ReportInfo'),
};

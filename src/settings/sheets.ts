/*
 * Names the sheets of the settings twice: as types, with what each is opened with, and as the
 * loaders that fetch their code. The same keys stand in both, so a new sheet needs an entry in
 * each. What a sheet finds out goes back through the callback it was opened with.
 */
import { bottomSheet, dialog } from '../app/sheets/sheet';
import type { ThemeName } from '../app/store/main';
import type { ChangeSettings, Credential } from './useSettings';

/** The sheets of this folder, and what they are opened with. */
export interface SettingsSheets {
  /**
   * 'auto' is a choice besides the themes themselves.
   */
  modalTheme: { onChoose: (theme: ThemeName | 'auto') => void };
  modalPrivacyMentions: { chosen: number | null; onChoose: (value: number) => void };
  modalPrivacyActivity: { chosen: number | null; onChoose: (value: number) => void };
  modalConfirmPrivateSetAccount: { isPrivate: boolean; onChanged: () => void };
  modalDeleteAllContents: { onDeleted: () => void };
  modalInfosAccountModify: {
    /**
     * Decides which form the sheet shows.
     */
    credential: Credential;
    /** What the account has now, as the member edits it. */
    value: string;
    onChanged: ChangeSettings;
  };
  modalAccountDelete: undefined;
}

/**
 * Each `import` stands inside a function, so a sheet's module isn't loaded before that function is
 * called.
 */
export const settingsSheets = {
  modalTheme: bottomSheet(() => import('./sheets/Theme')),
  modalPrivacyMentions: bottomSheet(() => import('./sheets/Mentions')),
  modalPrivacyActivity: bottomSheet(() => import('./sheets/Activity')),
  modalConfirmPrivateSetAccount: dialog(() => import('./sheets/PrivateAccount')),
  modalDeleteAllContents: dialog(() => import('./sheets/DeleteContents')),
  modalInfosAccountModify: bottomSheet(() => import('./sheets/ChangeCredential')),
  modalAccountDelete: bottomSheet(() => import('./sheets/DeleteAccount')),
};

/*
 * Registers the staff's member lists as screens, each with a French title and a loader that
 * imports its module on demand. The names are given twice, once as types for navigation and once
 * in the table, and a new list needs both.
 */
import type { Load } from '../../shared/open/feature';
import { feature, screen } from '../../shared/open/feature';

declare global {
  // Merged into the global interface of screens; undefined marks a screen that takes no
  // parameters.
  interface Screens {
    UserPinned: undefined;
    UserLastRegister: undefined;
    UserLastConnect: undefined;
    UserConnexionSince: undefined;
    UserBlocked: undefined;
    UserSpam: undefined;
    UserLastBan: undefined;
    UserQuestionKnowRozider: undefined;
    UserSuspectSearch: undefined;
  }
}

/**
 * Gives all these screens the same flat and staff options, so that only title and loader differ.
 */
const list = (title: string, load: Load) => screen(load, { flat: true, staff: true, title });

/** Members who stand out. */
export default feature({
  screens: {
    UserPinned: list('Utilisateurs epinglés', () => import('./UserPinned')),
    UserLastRegister: list('Dernières inscriptions', () => import('./UserLastRegister')),
    UserLastConnect: list('Dernières connexions', () => import('./UserLastConnect')),
    UserConnexionSince: list('Reconnexions depuis un moment', () => import('./UserConnexionSince')),
    UserBlocked: list('Bloquages utilisateurs', () => import('./UserBlocked')),
    UserSpam: list('Utilisateurs bloqués (spam)', () => import('./UserSpam')),
    UserQuestionKnowRozider: list('Questions repondues', () => import('./UserQuestionKnowRozider')),
    UserSuspectSearch: list('Propos suspects', () => import('./UserSuspectSearch')),
    UserLastBan: list('Banissements', () => import('./UserLastBan')),
  },
});

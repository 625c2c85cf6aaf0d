/*
 * Turns the type of a happening into a tone and a French sentence. Most sentences come from small
 * builders that take the fixed words first and return a function, which later fills in the names.
 * ReportsHistory looks a type up twice: once to see whether it can be shown, and once to write it.
 */
import type { Tone } from '../shared/tones';

/**
 * `pseudoUser` is the member the history is about. The other two swap roles: with `by`, `message`
 * is who did it; with `because`, `params1` is who did it and `message` why; for a shadowban,
 * `message` is who and `params1` why.
 */
interface Told {
  pseudoUser: string;
  message: string;
  /**
   * Null is handled where it is used: nothing is put in its place by `because`, "{Aucune raison}"
   * by the shadowban.
   */
  params1: string | null;
}
/**
 * The table is partial, so looking up an unknown type gives undefined and has to be checked.
 */
type Event = readonly [tone: Tone, sentence: (told: Told) => string];

/**
 * `verification('refusé')` gives "La vérification de profil de nathan a été refusé par zoe".
 */
const verification = (end: string) => (told: Told) =>
  `La vérification de profil de ${told.pseudoUser} a été ${end} par ${told.message}`;
/**
 * Same pattern for identity checks, where the ending has to agree with "demande": "acceptée", not
 * "accepté".
 */
const identity = (end: string) => (told: Told) =>
  `La demande de vérification d'identité de ${told.pseudoUser} a été ${end} par ${told.message}`;
/** Who did it is told last. */
const by = (what: string) => (told: Told) => `${told.pseudoUser} ${what} ${told.message}`;
/** Who did it, and then why. */
const because = (what: string) => (told: Told) =>
  `${told.pseudoUser} ${what} ${told.params1 ?? ''} pour ${told.message}`;
/**
 * Shared by the two ways an appeal can succeed: outright, or with an identity check asked for on
 * top, which is added after the name.
 */
const appeal = "s'est vu accepté sa demande de déban par";

/** What can happen to an account, as its history tells it. */
export const events: Partial<Record<string, Event>> = {
  user_reported: ['orange', by('a été signalé par')],
  profile_verification_ask: [
    'green',
    ({ pseudoUser }) => `${pseudoUser} a demandé une verification de profil`,
  ],
  profile_verification_accepted: ['green', verification('accepté')],
  profile_verification_refused: ['danger', verification('refusé')],
  ban: ['danger', because('a été banni définitivement par')],
  ban_temp: ['danger', because('a été banni temporairement par')],
  unban: ['green', by('a été débanni par')],
  shadowban: [
    'danger',
    ({ pseudoUser, message, params1 }) =>
      `${pseudoUser} a été shadowban par userID ${message} pour ${params1 ?? '{Aucune raison}'}`,
  ],
  unshadowban: ['green', by('a été unshadowban par')],
  user_avert: ['orange', because('a reçu un avertissement de')],
  user_penalty: ['orange', because('a reçu une amende de')],
  user_avert_delete: ['green', by('a perdu un avertissement grâce à')],
  identity_verification_admin: ['teal', by("a reçu une demande de vérification d'identité par")],
  identity_verification: [
    'green',
    ({ pseudoUser }) => `${pseudoUser} a envoyé sa vérification d'identité`,
  ],
  identity_verification_cancel: ['green', identity('annulée')],
  identity_verification_accepted: ['green', identity('acceptée')],
  identity_verification_refused: ['danger', identity('refusée')],
  identity_verification_reasked: ['teal', identity('redemandée')],
  unban_request: ['quiet', by('a envoyé une demande de débanissement :')],
  unban_request_refused: ['danger', by("s'est vu refusé sa demande de déban par")],
  unban_request_accepted: ['green', by(appeal)],
  unban_request_verif: [
    'teal',
    (told) => `${by(appeal)(told)} mais a une vérification d'identité demandé`,
  ],
};

import type { Fields, SentFile } from './fields';
import type { View } from './records/view';
import type { Member } from './world/types';
import type { World } from './world/world';

/**
 * What the service can do for one feature of the app. Each path is one entry; a script that does
 * several things has an entry for each, told apart by the fields that the app sends:
 *
 *   '/app/users/userVov.php'({ member, fields, world }) { ... }
 *   '/app/users/userActions.php?action=blockUser'({ member, fields }) { ... }
 *   '/app/users/userSuggest.php?getUserSuggest'(call) { ... }     // that field is there and isn't 0
 *
 * What an entry returns is the reply. Nothing returned is {statusCode: 1}. Which of its fields the real
 * service says stands in `plain`.
 */
export interface Feature {
  /** For signed-in members: their id and token have been checked. */
  members?: Record<string, (call: Call) => unknown>;
  /** For everybody. */
  open?: Record<string, (call: OpenCall) => unknown>;
  /**
   * Real-time events. Several features may listen to the same one. Two tell who comes and goes, each
   * with what the screen said of itself, its `page` or `roomID`:
   *
   *   onConnectedSocket({ from, payload }) { ... }
   *   disconnect({ from, payload }) { ... }       // no longer connected by this screen
   */
  events?: Record<string, (event: LiveEvent) => void>;
}

interface AnyCall {
  fields: Fields;
  files: Record<string, SentFile | undefined>;
  /** A body of JSON, which few paths get. */
  body: unknown;
  world: World;
  /** The address by which the caller reaches the service, for what must be an absolute one. */
  here: string;
}

export interface OpenCall extends AnyCall {
  /** Who is signed in, if somebody is. */
  visitor: Member | undefined;
  /** They ask on this machine itself, by no other website. */
  isFromHere: boolean;
}

/** A call is also the view by which its records are shown: `showContent(content, call)`. */
export interface Call extends AnyCall, View, Line {}

/** Ways to reach those who are connected. What goes to everybody leaves out who is apart from the member. */
export interface Line {
  /** To everybody but the member who called. */
  broadcast(event: string, payload: unknown): void;
  toMember(id: number, event: string, payload: unknown): void;
}

export interface LiveEvent extends Line {
  event: string;
  payload: unknown;
  world: World;
  /** Who sent it, whatever the payload says; nobody who is signed out. */
  from: number | undefined;
  /** A member may hold several connections, one for each screen that wants its own. */
  connection: string;
  /** The address by which the sender reaches the service. */
  here: string;
  /** To everybody, the sender included. */
  toAll(event: string, payload: unknown): void;
  /** To the sender alone. */
  toSender(event: string, payload: unknown): void;
  /** Answers an event that waits for it; does nothing for the others. */
  reply(value: unknown): void;
}

export interface Refusal {
  statusCode: number;
  error: { FR: string; EN: string };
}

/** A reply that says no, in words ready to be shown. */
export function refuse(statusCode: number, french: string, english = french): Refusal {
  return { statusCode, error: { FR: french, EN: english } };
}

export const contentGone = () => refuse(404, 'Ce contenu n’existe plus', 'This content is gone');
export const accountGone = () => refuse(404, 'Ce compte n’existe plus', 'This account is gone');
export const gameGone = () => refuse(404, 'Ce jeu n’existe plus', 'This game is gone');
export const unreadable = () =>
  refuse(4, 'Ce fichier ne peut pas être lu', 'This file can’t be read');
export const badPhoto = () =>
  refuse(2, 'Cette photo ne peut pas être lue', 'This photo can’t be read');
export const notAllowed = () => refuse(403, 'Tu ne peux pas faire ça', 'You can’t do that');

/** For what only staff from this level on may do. Whatever lies under /app/admin/ wants the first. */
export function fromLevel(level: number, act: (call: Call) => unknown): (call: Call) => unknown {
  return (call) => (call.member.staff < level ? notAllowed() : act(call));
}

/** For what a suspended member may read about but not do. */
export function unlessSuspended(act: (call: Call) => unknown): (call: Call) => unknown {
  return (call) =>
    call.member.gates.suspension
      ? refuse(
          120,
          'Ton compte est suspendu : tu es en lecture uniquement',
          'Your account is suspended: you can only read',
        )
      : act(call);
}

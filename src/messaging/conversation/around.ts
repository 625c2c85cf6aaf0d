import { createContext, use } from 'react';
import type { PrivateMessage } from '../../shared/state/conversations';
import type { Talk } from './talk';

/** What the messages of a conversation need of it. */
export interface Around {
  talk: Talk;
  /** Of the other member. */
  picture: string;
  /** Calls the other member; null where that can't be. */
  call: (() => void) | null;
  /** What can be done with a message: an answer, a reaction... */
  showOptions: (message: PrivateMessage) => void;
  /** For one that wasn't sent: again, or away with it. */
  showFailure: (message: PrivateMessage) => void;
  /** To the message that another one answers. */
  goTo: (id: string) => void;
}

export const AroundMessages = createContext<Around | null>(null);

export function useAround(): Around {
  return use(AroundMessages)!;
}

export const isOwn = (
  { talk }: Pick<Around, 'talk'>,
  { id_expediteur }: { id_expediteur: string },
) => id_expediteur === talk.own;

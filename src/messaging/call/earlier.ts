import type { CallData } from '../../shared/state/call';
import type { CallMessage } from './records';

/*
 * What another phone with an earlier version of the app does otherwise in a call than this one. The steps ask here by
 * name; `step.test.ts` calls such phones.
 */

/** It doesn't say which phone it is. As long as nobody has answered, nobody knows. */
const isEarlier = ({ theirPhone }: Pick<CallData, 'theirPhone'>) => theirPhone === '';

/** While it calls it takes no call, not even that of the member whom it calls. */
export const onlyCalls = isEarlier;

/** It calls anew whenever its screen is opened, until the two hear each other. */
export const callsAgain = isEarlier;

/** It takes whatever is said of another call for its own. */
export const knowsOneCall = isEarlier;

/** It answers an offer before its microphone is open, and is heard only once it has got another. */
export const speaksLate = isEarlier;

/** Whether the member's phone looks for a way to the other: whoever has called does, but for an earlier version. */
export const findsWay = (call: CallData) => call.hasCalled || isEarlier(call);

/**
 * Whether something is said of this call. Earlier versions name none, nor does a service that ends one: where the phone
 * that has the call names it, whoever doesn't is a tablet beside it, which takes itself for that phone.
 */
export function isMeant(call: CallData, message: CallMessage): boolean {
  const { callStartLaunch: named } = message;
  if (named > 0) return named === call.callStartLaunch;
  const isEnd = message.type === 'stopCall';
  if (isEnd && message.status === -1) return true;
  // Nobody hangs up what they haven't taken: that was the call before, and their line has kept it back.
  return !call.isNamed && !(isEnd && call.statusCall === 'calling');
}

/** No call was placed then: what is said of it is heeded by earlier versions alone. */
export const noCall = 1;

/**
 * Ends the call on an earlier version's tablet beside the phone that has it, which would answer in its place. Not every
 * service passes on of which call it is said: then that phone has to know that it isn't meant.
 */
export const stopsTablets = ({ isNamed }: CallData) => ({
  type: 'stopCall',
  ...(isNamed ? {} : { status: 1 }),
});
export const isForTablets = ({ status }: CallMessage & { type: 'stopCall' }) => status === 1;

import { useState } from 'react';
import { sendRequest } from '../../shared/ask/useRequest';
import type { Moment } from '../../shared/basics/freshness';
import { thisMoment } from '../../shared/basics/freshness';
import type { Fields } from '../../shared/net/requests';
import { Main } from '../../shared/words/common';
import { textsNow } from '../../shared/words/texts';
import { tellDone } from './DoneBar';
import type { Question } from './isMeant';
import { isMeant } from './isMeant';
import type { Step } from './steps';
import { carryOut, decidedByOthers, step } from './steps';

/** Says what is wanted ("lift the ban"), never "turn it round": sent twice, it changes nothing more. */
export interface Decision {
  path: string;
  fields: Fields;
  /** As of a `Form`; to most decisions nobody knows the answer. */
  unread?: boolean;
  /** Asked first, where it can't be taken back. */
  asks?: Question;
  /** Told once the service has done it. */
  done: string;
  /** What belongs to it and is asked before: the case waits until all is done. */
  before?: readonly Step[];
  /** By which the same path takes it back, where it can. */
  undo?: Fields;
}

/**
 * A decided case leaves its list at once. If the service refuses or doesn't answer, it comes back to
 * its place with the reason; if somebody else was faster, it stays away and the moderator reads whose
 * decision stands.
 * `onSettled` hears of each case that is decided for good.
 */
export function useDecisions(onSettled?: () => void) {
  const [cases, setCases] = useState<ReadonlyMap<string, 'sent' | Moment>>(new Map());

  function mark(key: string, state: 'sent' | 'done') {
    const stands = state === 'done' ? thisMoment() : state;
    setCases((now) => new Map(now).set(key, stands));
    if (state === 'done') onSettled?.();
  }
  const bringBack = (key: string) =>
    setCases((now) => new Map([...now].filter(([other]) => other !== key)));

  const takeBack = (key: string, form: Pick<Decision, 'path' | 'fields' | 'unread'>) =>
    sendRequest({
      path: form.path,
      post: step(form),
      toast: 'long',
      now: () => bringBack(key),
      undo: () => mark(key, 'done'),
    });

  function send(key: string, { path, fields, unread = true, done, before = [], undo }: Decision) {
    sendRequest({
      path,
      async post(signal) {
        const ready = await carryOut(before, signal);
        return ready.outcome === 'done' ? step({ path, fields, unread })(signal) : ready;
      },
      toast: 'long',
      now: () => mark(key, 'sent'),
      onDone() {
        mark(key, 'done');
        tellDone(done, undo && (() => takeBack(key, { path, fields: undo, unread })));
      },
      onRefused(code, error) {
        if (code === decidedByOthers) mark(key, 'done');
        else bringBack(key);
        tellDone(error);
        return true;
      },
      onFailed() {
        bringBack(key);
        tellDone(textsNow(Main).errorOccured);
        return true;
      },
    });
  }

  return {
    isDecided: (key: string) => cases.has(key),
    /** It has been decided elsewhere: in a sheet. */
    settle: (key: string) => mark(key, 'done'),
    decide(key: string, decision: Decision) {
      if (cases.has(key)) return;
      if (!decision.asks) send(key, decision);
      else void isMeant(decision.asks).then((may) => may && send(key, decision));
    },
    /** The list has been loaded anew: what waited in it when it was asked for is a new case. */
    forget: (askedAt: Moment) =>
      setCases((now) => new Map([...now].filter(([, at]) => at === 'sent' || at > askedAt))),
  };
}

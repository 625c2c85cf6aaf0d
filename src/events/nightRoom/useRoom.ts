import { useEffect, useEffectEvent, useRef } from 'react';
import { signal } from '../../shared/basics/signal';
import { trade } from '../../shared/ask/trade';
import { useParty } from '../../shared/ask/useParty';
import { useRequest } from '../../shared/ask/useRequest';
import { errorOf, postForm } from '../../shared/net/requests';
import { record, twofold } from '../../shared/net/shapes';
import { pushScreen } from '../../shared/open/navigation';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { newestIn, takeIn } from './chat';
import { hears } from './events';
import { Party, path, RoomPage, Self } from './records';
import type { Room, RoomAct, RoomEvent } from './room';
import { closed, empty, goesOn, step, waits } from './room';
import { ZuzozOdov } from './texts';

const Page = twofold(Self, RoomPage);
const Begun = record({ infosParty: Party });

/** A just price that nobody can take any more, by the id of its party. */
export const priceWithdrawn = signal<string>();

/** The room as it stands, and what can happen there. `onClosed`: the service has closed it. */
export function useRoom(onClosed: () => void): [room: Room, tell: (event: RoomEvent) => void] {
  const texts = useTexts(ZuzozOdov);
  const [room, tell] = useParty<Room, RoomEvent, RoomAct>({
    start: empty,
    step,
    goesOn,
    hears,
    act,
    page: 'ZuzozOdov',
    rests: true,
    // The service ends the just price of whoever leaves, and a phone that goes dark leaves.
    isLit: waits,
  });
  const open = useEffectEvent(() => tell({ type: 'open' }));
  useEffect(() => open(), []);

  const asked = useRef(0);
  const answered = useRef(0);
  async function load() {
    const question = (asked.current += 1);
    const known = newestIn(room);
    const reply = await postForm({ path: path.show, shape: Page });
    // On a slow line several are on their way: an older answer never replaces a newer one.
    if (question < answered.current) return;
    answered.current = question;
    if (reply.outcome === 'done') {
      const [me, page] = reply.data;
      return tell({ type: 'loaded', me, page, known });
    }
    const code = reply.outcome === 'refused' ? reply.code : 0;
    tell({ type: 'unloaded', failure: { code, error: errorOf(reply) } });
  }
  function hear(event: RoomEvent): void {
    tell(event);
    if (event.type !== 'entered') return;
    // What was asked before would show the member at the door again, and under their own name.
    answered.current = asked.current + 1;
    void load();
  }

  /** Its lost answer is looked for: both players wait for it. */
  const [begin] = useRequest((partyID: string, idElseUser: string) =>
    trade({
      path: path.actions,
      fields: { action: 'setPartyJustPrice', idElseUser, idJustPrice: partyID },
      shape: Begun,
      onDone: ({ infosParty: party }) => tell({ type: 'begun', party }),
      onRefused(code) {
        if (code === closed) onClosed();
      },
    }),
  );

  function act(act: RoomAct): void {
    if (act.do === 'load') void load();
    else if (act.do === 'show') takeIn(act.me, act.lines, act.since);
    else if (act.do === 'begin') void begin(act.partyID, act.idElseUser);
    else if (act.do === 'play') pushScreen('ZuzozOdovJustPrice', { ...act.party, me: act.me });
    else if (act.do === 'withdraw') priceWithdrawn.send(act.partyID);
    else showToast(texts[act.words], 'long');
  }

  return [room, hear];
}

import { useRef, useState } from 'react';
import { trade } from '../../shared/ask/trade';
import type { LoadedState } from '../../shared/ask/useLoaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useParty } from '../../shared/ask/useParty';
import { useRequest } from '../../shared/ask/useRequest';
import { postForm } from '../../shared/net/requests';
import type { Read } from '../../shared/net/shapes';
import { record, twofold } from '../../shared/net/shapes';
import { pushScreen } from '../../shared/open/navigation';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { takeIn } from './chat';
import { hears } from './events';
import { Party, path, RoomPage, Self } from './records';
import type { Room, RoomAct, RoomEvent } from './room';
import { empty, goesOn, step } from './room';
import { ZuzozOdov } from './texts';

const Page = twofold(Self, RoomPage);
const source = { path: path.show, shape: Page };
const closed = 251;
const Begun = record({ infosParty: Party });

/** The room as it stands, and what can happen there. */
export function useRoom(): {
  room: Room;
  tell: (event: RoomEvent) => void;
  loaded: Pick<LoadedState<unknown>, 'data' | 'status' | 'error' | 'refresh'>;
  /** The service doesn't let anybody in now. */
  isClosed: boolean;
} {
  const texts = useTexts(ZuzozOdov);
  const [room, tell] = useParty<Room, RoomEvent, RoomAct>({
    start: empty,
    step,
    goesOn,
    hears,
    act,
    // It isn't announced by name: who hides would be told by their line.
    rests: true,
  });
  const [isClosed, setClosed] = useState(false);
  function take([me, page]: Read<typeof Page>) {
    setClosed(false);
    tell({ type: 'loaded', me, page });
  }
  const loaded = useLoaded({
    ...source,
    onLoaded: take,
    onRefused: (_, code) => setClosed(code === closed),
  });
  const asked = useRef(0);
  const answered = useRef(0);
  async function load() {
    const question = (asked.current += 1);
    const reply = await postForm(source);
    // On a slow line several are on their way: an older answer never replaces a newer one.
    if (question < answered.current) return;
    answered.current = question;
    if (reply.outcome === 'done') return take(reply.data);
    const isRefused = reply.outcome === 'refused';
    if (isRefused) setClosed(reply.code === closed);
    tell({ type: 'unloaded', isRefused });
  }

  /** Its lost answer is looked for: both players wait for it. */
  const [begin] = useRequest((partyID: string, idElseUser: string) =>
    trade({
      path: path.actions,
      fields: { action: 'setPartyJustPrice', idElseUser, idJustPrice: partyID },
      shape: Begun,
      onDone: ({ infosParty: party }) => tell({ type: 'begun', party }),
    }),
  );

  function act(act: RoomAct): void {
    if (act.do === 'load') void load();
    else if (act.do === 'show') takeIn(act.me, act.lines, act.since);
    else if (act.do === 'begin') void begin(act.partyID, act.idElseUser);
    else if (act.do === 'play') pushScreen('ZuzozOdovJustPrice', { ...act.party, me: act.me });
    else showToast(texts[act.words], 'long');
  }

  return { room, tell, loaded, isClosed };
}

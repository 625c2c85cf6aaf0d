import { forgetAllFiles } from '../../platform/keptFiles';
import { readTexts, removeTexts, writeTexts } from '../../platform/storage';
import { readJSON } from '../../platform/storedJSON';
import { session } from '../net/session';
import type { Shape } from '../net/shapes';
import { id, json, list, record } from '../net/shapes';
import { getState } from './store';
import { recallTyped, typedNow } from './typed';

/**
 * What a member has written and not sent when the service ends their session waits until they sign in
 * again on this device. Nobody else sees it: it lies where no screen looks, and is gone as soon as another
 * member signs in.
 */

const place = 'setAside';
const typed = 'typed';
const drafts = 'dataDrawContents';
const chats = 'dataMessages';
const kept = new RegExp(`^(unsent|${drafts}|${chats})`);

const word: Shape<string> = (value) => (typeof value === 'string' ? value : undefined);
const SetAside = record({ member: id, texts: list(record({ name: id, text: word })) });

/** Before the session ends. What is returned is asked before the device is cleared, and to be written after. */
export function setAside(): () => Promise<Record<string, string> | null> {
  const member = session.idUserSession;
  const { dataDrawContents } = getState().contentsReducer;
  const open = {
    [typed]: JSON.stringify(typedNow()),
    // While the app starts it knows of none yet.
    ...(dataDrawContents.length > 0 && { [drafts]: JSON.stringify(dataDrawContents) }),
  };
  return async () => {
    const texts = Object.entries({ ...(await readTexts(kept)), ...open })
      .map(([name, text]) => ({ name, text: name.startsWith(chats) ? unsentIn(text) : text }))
      .filter(({ text }) => text !== '[]');
    return texts.length ? { [place]: JSON.stringify({ member, texts }) } : null;
  };
}

/** As a member signs in: what is theirs is back where it was, what isn't goes. */
export async function giveBack(member: string): Promise<void> {
  const aside = SetAside(await readJSON(place));
  if (!aside) return;
  await removeTexts(place);
  if (aside.member !== member) return forgetAllFiles();
  const texts = Object.fromEntries(aside.texts.map(({ name, text }) => [name, text]));
  recallTyped(texts[typed]);
  delete texts[typed];
  await writeTexts(texts);
}

const Message: Shape<object> = (value) => (typeof value === 'object' && value) || undefined;
const Chats = list(record({ idUser: id, datas: list(Message) }));
const isUnsent = (message: { msgStatus?: unknown }) => message.msgStatus === 0;

/** Of a chat that is what couldn't be sent. */
function unsentIn(text: string): string {
  const all = json(Chats)(text) ?? [];
  const left = all.map(({ idUser, datas }) => ({ idUser, datas: datas.filter(isUnsent) }));
  return JSON.stringify(left.filter(({ datas }) => datas.length > 0));
}

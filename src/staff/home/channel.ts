import { useEffect, useState } from 'react';
import type { Media } from '../../platform/media.types';
import type { Outbox } from '../../shared/chat/outbox';
import { findArrived, post, writtenHere } from '../../shared/chat/outbox';
import { sharedValue } from '../../shared/basics/sharedValue';
import { percentEncoded, postForm } from '../../shared/net/requests';
import { isMe, session } from '../../shared/net/session';
import type { Read } from '../../shared/net/shapes';
import { changed, id, list, number, record, text, textOrNull } from '../../shared/net/shapes';
import { fromService, mergeMessages, newestID } from '../../shared/state/mergeMessages';
import { getState } from '../../shared/state/store';

/** What staff have written to the team, or done about a member. */
const Item = changed(
  record({
    id,
    type: text,
    date: text,
    id_user: text,
    pseudo: text,
    profile_img: text,
    message: text,
    seen: textOrNull,
    idElseUser: text,
    pseudoElseUser: text,
    profileImgElseUser: text,
  }),
  (item) => ({ ...item, ...fromService }),
);
export type Item = Read<typeof Item>;

export const News = record({ datasAdminChat: list(Item), lastMsgAdminSeen: number });
type News = Read<typeof News>;

export const isOwn = ({ id_user }: Item) => isMe(id_user);
const isWritten = ({ type }: Item) => type === 'text' || type === 'image';

const path = '/app/admin/social/messages.php';
const Taken = record({ lastID: id, message: text });

/** The channel of the staff, as their home brings it; `isOpen` while it is read. */
export function useChannel(isOpen: boolean) {
  const [kept] = useState(() => sharedValue<readonly Item[]>([]));
  const [told, setTold] = useState(0);
  const [seen, setSeen] = useState(0);
  const items = kept.useValue();
  const newest = newestID(items.filter(isWritten));
  const hasNews = newest > seen;

  const change: Outbox<Item, unknown>['change'] = (next) => kept.set(next(kept.get()));
  const takeIn = (incoming: readonly Item[]) =>
    change((now) => mergeMessages(now, incoming, { isOwn }));

  useEffect(() => {
    if (!isOpen || !hasNews) return;
    const lastMsgID = newestID(kept.get());
    void postForm({ path, fields: { lastMsgID, setReadedLastMsgAdmin: 1 } }).then((reply) => {
      if (reply.outcome === 'done') setSeen((now) => Math.max(now, lastMsgID));
    });
  }, [isOpen, hasNews, newest, kept]);

  const outbox: Outbox<Item, Read<typeof Taken>> = {
    change,
    requestOf: ({ file, ...item }, { follow, again }) => ({
      ...follow,
      path,
      fields: {
        type: item.type,
        message: file ? percentEncoded(item.message) : item.message,
        sendMessageAdmins: 'true',
      },
      files: file ? { media: { ...file, name: 'ok' } } : undefined,
      shape: Taken,
      arrival: {
        look: {
          path: '/app/admin/adminMenu.php',
          fields: { lastIDMSG: item.after },
          bare: true,
          shape: changed(News, ({ datasAdminChat }) => {
            const there = findArrived({ file, ...item }, kept.get(), datasAdminChat, isOwn);
            return there ? { lastID: there.id, message: there.message } : null;
          }),
        },
        unsure: again,
      },
    }),
    onTaken: (item, { lastID, message }) =>
      takeIn([{ ...item, id: lastID, message: message || item.message, status: 'sent' }]),
  };

  return {
    items,
    hasNews,
    outbox,
    /** Up to where the service has told of it: others may have written before one's own last. */
    told,
    newest: () => newestID(kept.get()),
    hear({ datasAdminChat, lastMsgAdminSeen }: News) {
      takeIn(datasAdminChat);
      setTold((now) => Math.max(now, newestID(datasAdminChat)));
      setSeen((now) => Math.max(now, lastMsgAdminSeen));
    },
    say(message: string, photo?: Media) {
      const written: Item = {
        ...writtenHere({ type: photo ? 'image' : 'text', message, file: photo }, kept.get()),
        date: '',
        id_user: session.idUserSession,
        pseudo: session.pseudoUserSession,
        profile_img: getState().profileUpdate.userInfos.profile_img,
        seen: null,
        idElseUser: '',
        pseudoElseUser: '',
        profileImgElseUser: '',
      };
      takeIn([written]);
      return post(outbox, written);
    },
  };
}

export type Channel = ReturnType<typeof useChannel>;

import { useEffect } from 'react';
import { useAppEvent } from '../../shared/ask/appSocket';
import { sharedValues } from '../../shared/basics/sharedValue';
import { id, record, text } from '../../shared/net/shapes';
import { currentLive } from '../live';

/** What each member of the room shows just now. */
export const reactions = sharedValues<{ emoji: string }>();

export const emojis = [
  '👋',
  '😂',
  '😥',
  '❤️',
  '😡',
  '👍',
  '👎',
  '🖕',
  '💀',
  '💩',
  '🙏',
  '🔥',
  '👌',
];

const Reaction = record({ roomID: id, idUser: id, emoji: text });
const shownFor = 4000;

export function useReactions(): void {
  useAppEvent('TovreLive_emojiReact', Reaction, ({ roomID, idUser, emoji }) => {
    const live = currentLive();
    const isHere = live?.dataUsers.some((user) => user.idUser === idUser);
    if (roomID !== live?.roomID || !isHere || !emojis.includes(emoji)) return;
    const shown = { emoji };
    reactions.set(idUser, shown);
    setTimeout(() => {
      if (reactions.get(idUser) === shown) reactions.set(idUser, undefined);
    }, shownFor);
  });
  useEffect(() => reactions.clear, []);
}

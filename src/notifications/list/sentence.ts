import type { DataNotification } from '../../shared/state/notifications';
import { Main } from '../../shared/words/common';
import type { Language } from '../../shared/words/texts';
import { quoted } from '../../shared/words/texts';
import { Notifications } from '../texts';
import { kinds } from './kinds';

interface Part {
  words: string;
  strong?: boolean;
}

/** What a notification tells, in pieces: names and quoted words stand out. */
export function sentence(notification: DataNotification, language: Language): Part[] {
  const texts = Notifications[language];
  const kind = kinds[notification.type];
  const subject = notification.subject.trim();
  if (!kind?.says) return [{ words: subject, strong: notification.type === 'user_daily_bonus' }];

  const says = texts[kind.says];
  const parts: Part[] = [];
  if (!kind.impersonal) parts.push({ words: senderName(notification, language), strong: true });
  if (kind.counts) parts.push({ words: others(notification.badgeCount, language) });
  parts.push({ words: says });
  if (kind.likes) {
    const { place, quoted } = kind.likes;
    const extra = notification.extra.trim();
    if (extra) parts.push(quoted ? { words: `"${extra}"` } : { words: extra, strong: true });
    parts.push({ words: texts[place] });
  }
  if (kind.around) parts.push({ words: subject, strong: true }, { words: texts[kind.around] });
  if (!kind.plain && subject) parts.push({ words: quoted(subject, language) });

  const spaced = parts.map((part, place) => (place ? { ...part, words: ` ${part.words}` } : part));
  if (notification.type === 'user_screenshot' && isNameless(notification)) {
    spaced.push({ words: texts.findOut });
  }
  return spaced;
}

/** Whoever did it doesn't want to be known, or isn't to be known yet. */
export const isNameless = ({ id_user_send }: DataNotification) => Number(id_user_send) === 0;

/** Somebody whose name can still be found out, rather than somebody who hides it. */
export const canBeFound = ({ type }: DataNotification) =>
  type === 'razarero_like' || type === 'user_screenshot';

function senderName(notification: DataNotification, language: Language): string {
  if (!isNameless(notification)) return notification.pseudoUserSend;
  return canBeFound(notification) ? Notifications[language].aUser : Main[language].aAnonymousUser;
}

/** "a", "et 1 autre ont", "et 3 autres ont". */
function others(count: number, language: Language): string {
  const { has, otherHas, otherHas2 } = Notifications[language];
  if (count < 1) return has;
  return `${Main[language].and} ${count} ${count === 1 ? otherHas2 : otherHas}`;
}

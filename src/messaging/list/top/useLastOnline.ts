import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { postForm } from '../../../shared/net/requests';
import { session } from '../../../shared/net/session';
import type { Read } from '../../../shared/net/shapes';
import { flag, id, list, numberOrNull, record, text } from '../../../shared/net/shapes';
import { useNavigation } from '../../../shared/open/navigation';
import { openSheet } from '../../../shared/open/openSheet';
import { newsMissed } from '../../../shared/state/signals';
import { getState } from '../../../shared/state/store';
import { hidesPresence } from '../../../shared/ui/Avatar';
import { settings } from '../../../platform/settings';

const OnlineUser = record({
  id,
  pseudo: text,
  profile_img: text,
  profile_outline_color: numberOrNull,
  favorite: flag,
});
export type OnlineUser = Read<typeof OnlineUser>;

const Reply = record({ usersLastOnline: list(OnlineUser), showPopupInfos: flag });

/**
 * Who is around, asked for each time the member comes to this tab or back to the app. null: nobody
 * has told yet.
 */
export function useLastOnline(): OnlineUser[] | null {
  const [users, setUsers] = useState<OnlineUser[] | null>(null);
  const isFirst = useRef(true);
  const isWelcomed = useRef(false);
  const focused = useIsFocused();
  const navigation = useNavigation();

  const ask = useEffectEvent(async () => {
    const reply = await postForm({
      path: '/app/social/messages/MessagesShow.php',
      fields: { getLastOnline: 1, firstLoad: isFirst.current ? 1 : 0 },
      shape: Reply,
      bare: true,
    });
    if (reply.outcome !== 'done') return setUsers((known) => known ?? []);
    isFirst.current = false;
    const { usersLastOnline, showPopupInfos } = reply.data;
    const seesAll = settings.superAdminUsers.includes(session.idUserSession);
    setUsers(seesAll ? usersLastOnline : usersLastOnline.filter((user) => !hides(user)));
    // Closing it brings the focus back here before the service knows that it was seen. Whoever reads a
    // conversation by now is welcomed another time.
    if (showPopupInfos && !isWelcomed.current && navigation.isFocused()) {
      isWelcomed.current = true;
      openSheet('modalInfosMsgWelcome');
    }
  });

  useEffect(() => {
    if (focused) void ask();
  }, [focused]);
  useEffect(() => newsMissed.hear(() => void ask()), []);

  return users;
}

const hides = (user: OnlineUser) => hidesPresence(getState(), user.id);

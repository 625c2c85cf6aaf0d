import { useEffect, useEffectEvent } from 'react';
import { useSignal } from '../../shared/basics/signal';
import type { PagedRows } from '../../shared/lists/usePagedList';
import { usePages } from '../../shared/lists/usePagedList';
import { postForm } from '../../shared/net/requests';
import { list, number, record } from '../../shared/net/shapes';
import { followOf, standingTo } from '../../shared/state/follows';
import { DataNotification } from '../../shared/state/notifications';
import { newsMissed } from '../../shared/state/signals';
import { dispatch, getState, useStore } from '../../shared/state/store';

const Page = record({
  dataNotifications: list(DataNotification),
  countUnreadNotifications: number,
});

/** All that is loaded, which the store holds; the screen shows the rows of one category. */
export function useNotifications(): PagedRows<DataNotification> {
  const notifications = usePages(
    {
      of: null,
      step: 50,
      page: ({ offset: limitNb, shown }) => ({
        path: '/app/social/notifications/notificationShow.php',
        fields: {
          newVersionLoadAll: 1,
          limitNb,
          indexAlreadyLoaded: shown.length ? shown.map(({ id }) => id) : '',
        },
        shape: Page,
        bare: true,
      }),
      rows: ({ dataNotifications }) => dataNotifications,
      least: 40,
      keepsOnEmpty: true,
      latest: () => getState().notifications.list,
      onPage({ countUnreadNotifications: value, dataNotifications }) {
        dispatch({ type: 'SET_NOTIFICATIONS', value });
        hearAccepted(dataNotifications);
      },
    },
    useStore((state) => state.notifications.list),
    (change) => dispatch({ type: 'CHANGE_NOTIFICATIONS', change }),
  );
  const start = useEffectEvent(() => void notifications.renew());
  useEffect(() => start(), []);
  useSignal(newsMissed, notifications.catchUp);
  return notifications;
}

/** They have accepted to be followed, or had once: whether it still holds, their profile says. */
function hearAccepted(notifications: readonly DataNotification[]): void {
  const accepted = notifications.filter(
    ({ type, notif_read }) => type === 'user_follow_accept' && !notif_read,
  );
  for (const idUser of new Set(accepted.map(({ id_user_send }) => id_user_send))) {
    if (followOf(idUser) === 2) void postForm(standingTo(idUser));
  }
}

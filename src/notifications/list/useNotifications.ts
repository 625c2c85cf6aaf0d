import { useEffect, useEffectEvent } from 'react';
import type { PagedRows } from '../../shared/lists/usePagedList';
import { usePages } from '../../shared/lists/usePagedList';
import { list, number, record } from '../../shared/net/shapes';
import { DataNotification } from '../../shared/state/notifications';
import { dispatch, getState, useStore } from '../../shared/state/store';

const Page = record({
  dataNotifications: list(DataNotification),
  countUnreadNotifications: number,
});

/** With fewer in a page there is no next one. */
const fullPage = 40;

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
      isLast: ({ dataNotifications }) => dataNotifications.length < fullPage,
      latest: () => getState().notifications.list,
      onPage: ({ countUnreadNotifications: value }) =>
        dispatch({ type: 'SET_NOTIFICATIONS', value }),
    },
    useStore((state) => state.notifications.list),
    (change) => dispatch({ type: 'CHANGE_NOTIFICATIONS', change }),
  );
  const start = useEffectEvent(() => void notifications.renew());
  useEffect(() => start(), []);
  return notifications;
}

import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { postForm } from '../../shared/net/requests';
import type { Read } from '../../shared/net/shapes';
import { flagUnlessNo, id, list, orNull, record, text } from '../../shared/net/shapes';
import { DailyShop } from '../../shared/state/home';
import { useLoaded } from '../../shared/ask/useLoaded';

const Menu = record({
  /** Pictures of the latest visitors. */
  dataUsers: list(id),
  favUsers: list(record({ id, profile_img: text, lastOnline: text })),
  /** Without word of it there is none to claim. */
  gotDailyBonus: flagUnlessNo,
});
type Menu = Read<typeof Menu>;

const Shop = record({ dataShopDay: orNull(DailyShop) });

/** The visitors, favourites and bonus of the member, as they were when the tab last came up. */
export function useMenu(): Menu {
  const isFocused = useIsFocused();
  const [menu, setMenu] = useState<Menu>({ dataUsers: [], favUsers: [], gotDailyBonus: true });
  useEffect(() => {
    if (!isFocused) return;
    void postForm({
      path: '/app/users/userInfos.php',
      fields: { getInfosMenu: 1 },
      shape: Menu,
    }).then((reply) => reply.outcome === 'done' && setMenu(reply.data));
  }, [isFocused]);
  return menu;
}

/** null until it is known. */
export function useDailyShop(): DailyShop | null {
  const { data } = useLoaded({
    path: '/app/economy/gigsShow.php',
    fields: { getDailyShop: 1 },
    shape: Shop,
  });
  return data?.dataShopDay ?? null;
}

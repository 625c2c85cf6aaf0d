import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { askBalance } from '../../shared/ask/deal';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useSignal } from '../../shared/basics/signal';
import { useNewDay } from '../../shared/basics/useNewDay';
import { postForm } from '../../shared/net/requests';
import type { Read } from '../../shared/net/shapes';
import { flagUnlessNo, id, list, orNull, record, text } from '../../shared/net/shapes';
import { DailyShop } from '../../shared/state/home';
import { newsMissed } from '../../shared/state/signals';

const Menu = record({
  /** Pictures of the latest visitors. */
  dataUsers: list(id),
  favUsers: list(record({ id, profile_img: text, lastOnline: text })),
  /** Without word of it there is none to claim. */
  gotDailyBonus: flagUnlessNo,
});
type Menu = Read<typeof Menu>;

const Shop = record({ dataShopDay: orNull(DailyShop) });

/** The visitors, favourites and bonus of the member, as they were when the tab last came up, or the app with it. */
export function useMenu(): Menu {
  const isFocused = useIsFocused();
  const [menu, setMenu] = useState<Menu>({ dataUsers: [], favUsers: [], gotDailyBonus: true });
  function load() {
    if (!isFocused) return;
    // What they were given meanwhile, or took from a table that they have left, nobody tells.
    void askBalance();
    void postForm({
      path: '/app/users/userInfos.php',
      fields: { getInfosMenu: 1 },
      shape: Menu,
    }).then((reply) => reply.outcome === 'done' && setMenu(reply.data));
  }
  const ask = useEffectEvent(load);
  useEffect(() => ask(), [isFocused]);
  useSignal(newsMissed, load);
  return menu;
}

/** null until it is known. */
export function useDailyShop(): DailyShop | null {
  const { data, renew } = useLoaded({
    path: '/app/economy/gigsShow.php',
    fields: { getDailyShop: 1 },
    shape: Shop,
  });
  useNewDay(renew);
  return data?.dataShopDay ?? null;
}

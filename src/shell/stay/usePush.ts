import { useEffect } from 'react';
import { postForm } from '../../shared/net/requests';
import { session } from '../../shared/net/session';
import { getState } from '../../shared/state/store';
import { push } from '../../platform/push';

/** Ties this phone to the member, so that notifications find it. */
export function usePush(): void {
  useEffect(() => {
    let here = true;
    async function start() {
      await push.signIn(session.idUserSession);
      const address = here && (await push.address());
      const known = getState().profileUpdate.userInfos.token_user_mobile;
      if (here && address && address !== known) tellAddress(address);
    }
    void start();
    const unwatch = push.watchAddress(tellAddress);
    return () => {
      here = false;
      unwatch();
    };
  }, []);
}

function tellAddress(value: string): void {
  const fields = { type: 'userToken', value };
  void postForm({ path: '/app/users/userParams.php', fields, unread: true });
}

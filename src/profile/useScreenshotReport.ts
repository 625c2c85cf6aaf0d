import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { postForm } from '../shared/net/requests';
import { isMe } from '../shared/net/session';
import { watchScreenshots } from '../platform/screenCapture';

/** Members learn when somebody takes a picture of their profile; once a stay is enough. */
export function useScreenshotReport(id: string): void {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused || isMe(id)) return;
    const stop = watchScreenshots(() => {
      stop();
      const fields = { idElseUser: id, action: 'screenProfile' };
      void postForm({ path: '/app/users/userActions.php', fields });
    });
    return stop;
  }, [isFocused, id]);
}

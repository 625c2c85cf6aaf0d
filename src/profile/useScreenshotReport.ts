import { useEffect } from 'react';
import { postForm } from '../shared/net/requests';
import { isMe } from '../shared/net/session';
import { useOnTop, useSheetOpen } from '../shared/open/useInFront';
import { watchScreenshots } from '../platform/screenCapture';

/** Members learn when somebody takes a picture of their profile, or of their face at full size; once a stay is enough. */
export function useScreenshotReport(id: string): void {
  const isOnTop = useOnTop();
  const isCovered = useSheetOpen();
  const isShown = isOnTop && !isCovered;
  useEffect(() => {
    if (!isShown || isMe(id)) return;
    const stop = watchScreenshots(() => {
      stop();
      const fields = { idElseUser: id, action: 'screenProfile' };
      void postForm({ path: '/app/users/userActions.php', fields });
    });
    return stop;
  }, [isShown, id]);
}

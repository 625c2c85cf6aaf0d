import { Suspense } from 'react';
import { lazyScreens } from './lazyScreen';
import type { Screen } from './routes';

/**
 * What features add to the stay of a signed-in member, beside their screens and sheets: components
 * without properties. Home mounts them in this order once its first contents are there, and lets them
 * go with the member.
 */

/** Listen and act behind whatever screen is open: calls, live rooms, notifications. */
const background: Record<string, Screen> = {
  messages: () => import('../messaging/Incoming'),
  pushes: () => import('../notifications/push/Pushes'),
};

/** Stand at the top of both feeds, after the shop of the day, while they have something to say. */
const banners: Record<string, Screen> = {};

export const Background = together(background);
export const MoreBanners = together(banners);

function together(parts: Record<string, Screen>) {
  const built = Object.entries(lazyScreens(parts));
  return function Together() {
    return built.map(
      ([name, Part]) =>
        Part && (
          <Suspense key={name}>
            <Part />
          </Suspense>
        ),
    );
  };
}

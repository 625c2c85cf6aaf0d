import { Suspense } from 'react';
import { added } from './added';
import type { Load } from './feature';
import { lazyScreen } from './lazyScreen';

/** What goes on behind whatever screen is open. Home mounts it, and lets it go with the member. */
export const Behind = together(() => added.behind);

/** What features have to say at the top of both feeds. */
export const MoreBanners = together(() => added.banners);

function together(parts: () => Load[]) {
  let components: ReturnType<typeof lazyScreen>[] | undefined;
  return function Together() {
    components ??= parts().map(lazyScreen);
    return components.map((Part, place) => (
      <Suspense key={place}>
        <Part />
      </Suspense>
    ));
  };
}

import { useEffect } from 'react';
import { Loaded } from '../shared/ask/Loaded';
import type { ScreenProps } from '../shared/open/names';
import { useHeader } from '../shared/stack/useHeader';
import { HeaderButtons } from './HeaderButtons';
import { ProfilePage } from './ProfilePage';
import { useAccent } from './records';
import { askContentsEarly } from './tabs/lists';
import { TopSkeleton } from './top/TopSkeleton';
import { useArrival } from './useArrival';
import { useProfile } from './useProfile';
import { useScreenshotReport } from './useScreenshotReport';

/** A member: who they are, what can be done with them, and what they have posted. */
export default function Profile(screen: ScreenProps<'Profile'>) {
  const { route, navigation } = screen;
  const { id, picture, contestPhoto } = route.params;
  const arrive = useArrival(screen);
  const { answer, profile, loaded, follow, change } = useProfile({
    id,
    onLoaded: arrive,
    onNothing: () => navigation.goBack(),
  });
  useEffect(() => askContentsEarly(id), [id]);
  useScreenshotReport(id);

  const { chosen, ink } = useAccent(loaded ?? { profileColor: 0 });
  useHeader({
    title: loaded?.pseudo,
    tint: chosen && ink,
    right: loaded && <HeaderButtons profile={loaded} navigation={navigation} />,
  });

  const skeleton = <TopSkeleton />;
  return (
    <Loaded of={answer} skeleton={skeleton}>
      {() =>
        profile ? (
          <ProfilePage
            profile={profile}
            onFollow={follow}
            onChange={change}
            onRefresh={answer.refresh}
            isRefreshing={answer.refreshing}
            pictureToShow={picture}
            photoToShow={contestPhoto}
          />
        ) : (
          skeleton
        )
      }
    </Loaded>
  );
}

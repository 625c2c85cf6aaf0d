/*
 * Lays the members' pages side by side in a pager and closes itself once there is no story to
 * show. The turning hook supplies the pages, the current position and the moves; each member's
 * page receives those moves bound to itself. The story now in view is worked out here, for the
 * hook that keeps what was seen.
 */
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { useLine } from '../shared/ask/useLine';
import { Pager } from '../shared/ui/Pager';
import { showToast } from '../shared/ui/Toast';
import { useTexts } from '../shared/words/texts';
import { MemberPage } from './MemberPage';
import { PullAway } from './PullAway';
import { StoriesShow } from './texts';
import { useTurning } from './useTurning';
import { useSeen } from './useSeen';
import type { ScreenParams } from '../shared/open/names';

interface ViewerProps {
  wanted: ScreenParams['StoriesShow'];
  isFocused: boolean;
  onClose: () => void;
}

/** A page for each member, and on it one of their stories after the other. */
export function Viewer({ wanted, isFocused, onClose }: ViewerProps) {
  const texts = useTexts(StoriesShow);
  const { pages, at, placeOn, ...turn } = useTurning(wanted, onClose);
  const page = pages[at];
  // Undefined when at points outside the pages or the member has no story at that place; the
  // checks on a missing story below rely on this.
  const story = page?.stories[placeOn(page)]?.story;
  const keepsSeen = !wanted.highlight;
  // For a highlight no member id is passed on.
  useSeen(keepsSeen ? page?.id_user : undefined, story);
  const { send } = useLine({ reportsAs: 'StoriesShow', rests: true });

  const start = useEffectEvent(() => {
    if (story) return;
    if (wanted.idStory) showToast(texts.unfound);
    showToast(texts.noStory);
  });
  useEffect(() => start(), []);

  // There is none to show: from the start, or because its author has deleted it meanwhile.
  const close = useEffectEvent(onClose);
  const isGone = !story;
  useEffect(() => {
    if (isGone) close();
  }, [isGone]);

  // Must stay below the hooks, which have to run on every render; the effect above does the
  // closing.
  if (isGone) return null;
  // With at 3, places 2, 3 and 4 are built; the rest are empty views that keep the pager's
  // positions right.
  return (
    <PullAway onAway={onClose}>
      <Pager page={Math.max(at, 0)} onChange={turn.turnTo}>
        {pages.map((each, place) =>
          // The others are built when the one beside them is shown.
          Math.abs(place - at) > 1 ? (
            <View key={each.id_user} />
          ) : (
            <MemberPage
              key={each.id_user}
              page={each}
              place={placeOn(each)}
              following={turn.after(each)}
              isShown={place === at}
              isFocused={isFocused}
              onBack={() => turn.goBack(each)}
              onNext={() => turn.goOn(each)}
              onDelete={() => turn.makeWay(each)}
              onClose={onClose}
              tellOthers={send}
            />
          ),
        )}
      </Pager>
    </PullAway>
  );
}

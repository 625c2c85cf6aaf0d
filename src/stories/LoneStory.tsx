import { getMediaURL } from '../shared/net/medias';
import { isFilm } from '../shared/media/storyPictures';
import { Main } from '../shared/words/common';
import { RoundButton } from '../shared/ui/RoundButton';
import { useTexts } from '../shared/words/texts';
import { PullAway } from './PullAway';
import { StoryHead } from './StoryHead';
import { StoryLayers } from './StoryLayers';
import { StoryMedia } from './StoryMedia';
import { StoryPoll } from './StoryPoll';
import { useSong } from './useSong';
import type { ScreenParams } from '../shared/open/names';

interface LoneStoryProps {
  story: NonNullable<ScreenParams['StoriesShow']['story']>;
  playing: boolean;
  onClose: () => void;
}

/** One story to look at: the one that a message answers. */
export function LoneStory({ story, playing, onClose }: LoneStoryProps) {
  const { close } = useTexts(Main);
  const [poll] = story.poll;
  useSong(story, playing);

  return (
    <PullAway onAway={onClose}>
      <StoryMedia story={story} playing={playing} />
      <StoryLayers
        story={story}
        film={isFilm(story.photo)}
        poll={poll && <StoryPoll poll={poll} still />}
      />
      <StoryHead
        story={story}
        name={story.pseudo}
        picture={getMediaURL('users/avatars/', story.profile_img)}
      >
        <RoundButton icon="close" label={close} color="white" onPress={onClose} />
      </StoryHead>
    </PullAway>
  );
}

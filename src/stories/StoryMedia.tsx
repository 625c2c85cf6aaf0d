/*
 * Fills the measured page with either a looping film or a still picture, as decided by the story's
 * photo value. PageGround renders its children once it knows its scale, so neither is mounted
 * before the first layout.
 */
import { StyleSheet } from 'react-native';
import { FolderFilm } from '../shared/media/FolderFilm';
import type { Story } from '../shared/state/stories';
import { isFilm, storyPicture } from '../shared/media/storyPictures';
import { Photo } from '../shared/ui/Photo';
import { showToast } from '../shared/ui/Toast';
import { useTexts } from '../shared/words/texts';
import { PageGround } from './StoryPage';
import { StoriesShow } from './texts';

/** The picture or video of a story. It takes no touch. */
export function StoryMedia({ story, playing }: { story: Story; playing: boolean }) {
  const { unplayable } = useTexts(StoriesShow);
  const { photo, fromLibrary, muted } = story;
  // The film is keyed by its folder, so moving to another film mounts a new player instead of
  // reusing the old one. A film that is missing is reported by a toast.
  return (
    <PageGround>
      {isFilm(photo) ? (
        <FolderFilm
          key={photo}
          folder={photo}
          paused={!playing}
          muted={muted}
          loop
          onMissing={() => showToast(unplayable)}
          style={styles.whole}
        />
      ) : (
        <StoryPhoto source={storyPicture(photo)} fromLibrary={fromLibrary} />
      )}
    </PageGround>
  );
}

interface StoryPhotoProps {
  source: string;
  fromLibrary: boolean;
}

/** What comes from the library is shown whole. */
export function StoryPhoto({ source, fromLibrary }: StoryPhotoProps) {
  return <Photo source={source} fit={fromLibrary ? 'contain' : 'cover'} style={styles.whole} />;
}

const styles = StyleSheet.create({
  whole: { width: '100%', height: '100%' },
});

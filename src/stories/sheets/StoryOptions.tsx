import { useRequest } from '../../shared/ask/useRequest';
import { seenIn } from '../../shared/net/requests';
import { list, record } from '../../shared/net/shapes';
import { useSheet } from '../../shared/open/openSheet';
import { highlightCover } from '../../shared/media/storyPictures';
import { OptionRow } from '../../shared/ui/OptionRow';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { highlightGone } from '../highlight/arrival';
import { StoriesShow } from '../texts';
import type { SheetProps } from '../../shared/open/names';

export default function StoryOptions({
  idStory,
  highlight,
  onEdit,
  onDeleted,
}: SheetProps<'modalOptionsStory'>) {
  const texts = useTexts(StoriesShow);
  const { closeThen } = useSheet();
  const [remove, isRemoving] = useRequest(() => ({
    path: '/app/contents/stories/storiesActions.php',
    fields: highlight
      ? { type: 'deleteStoryProfile', idStory: highlight.id }
      : { type: 'deleteStory', idStory },
    arrival: highlight ? highlightGone(highlight.id) : storyGone(idStory),
    sheet: 'closesWhenDone',
    onDone() {
      showToast(texts.storyDeleted);
      onDeleted();
    },
    onRefused() {
      showToast(texts.error2);
      return true;
    },
  }));

  return (
    <SheetPanel title={texts.myStory}>
      {highlight && (
        <OptionRow
          icon="pencil-outline"
          label={texts.editStory}
          disabled={isRemoving}
          onPress={closeThen(() =>
            onEdit({
              forEditing: true,
              profileStoryID: highlight.id,
              selectedStoriesID: highlight.stories.map(({ story }) => story.id),
              title: highlight.title,
              isExternalCover: highlight.isExternalCover,
              coverSelected: { uri: highlightCover(highlight) },
            }),
          )}
        />
      )}
      <OptionRow
        danger
        icon="trash-can-outline"
        label={highlight ? texts.removeStory : texts.deleteStory}
        busy={isRemoving}
        onPress={() => void remove()}
      />
    </SheetPanel>
  );
}

const Found = record({ dataStories: list((story) => story) });

/** The service has none to show by its id. The views don't tell: one that nobody has seen may be missing there. */
const storyGone = (storyID: string) =>
  seenIn(
    {
      path: '/app/contents/stories/storiesShow.php',
      fields: { type: 'showSpecificStory', storyID },
      shape: Found,
      bare: 'always',
    },
    ({ dataStories }) => dataStories.length === 0,
  );

import { useRequest } from '../../app/net/useRequest';
import { useSheet } from '../../app/sheets/openSheet';
import { highlightCover } from '../../app/storyPictures';
import { OptionRow } from '../../app/ui/OptionRow';
import { SheetPanel } from '../../app/ui/SheetPanel';
import { showToast } from '../../app/ui/Toast';
import { useTexts } from '../../app/ui/texts';
import type { StoriesSheets } from '../sheets';
import { StoriesShow } from '../texts';

export default function StoryOptions({
  idStory,
  highlight,
  onEdit,
  onDeleted,
}: StoriesSheets['modalOptionsStory']) {
  const texts = useTexts(StoriesShow);
  const { close } = useSheet();
  const [remove, isRemoving] = useRequest(() => ({
    path: '/app/contents/stories/storiesActions.php',
    fields: highlight
      ? { type: 'deleteStoryProfile', idStory: highlight.id }
      : { type: 'deleteStory', idStory },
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
          onPress={() => {
            close();
            onEdit({
              forEditing: true,
              profileStoryID: highlight.id,
              selectedStoriesID: highlight.stories.map(({ story }) => story.id),
              title: highlight.title,
              isExternalCover: highlight.isExternalCover,
              coverSelected: { uri: highlightCover(highlight) },
            });
          }}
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

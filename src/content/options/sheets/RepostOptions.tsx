import { useNavigation } from '../../../shared/open/navigation';
import { useRequest } from '../../../shared/ask/useRequest';
import { useSheet } from '../../../shared/open/openSheet';
import { useContent } from '../../../shared/state/contents';
import { Main } from '../../../shared/words/common';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { useTexts } from '../../../shared/words/texts';
import { repost } from '../requests';
import { Options, RepostedBy } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

const lists = { poll: 'pollRepost', poll_photos: 'pollPhotosRepost', opinion: 'opinionRepost' };

export default function RepostOptions(props: SheetProps<'modalOptionsRepost'>) {
  const content = useContent(props.content);
  const { typeContent, id, nbRepost, isReposted } = content;
  const texts = useTexts(Options);
  const main = useTexts(Main);
  const title = useTexts(RepostedBy)[typeContent];
  const navigation = useNavigation();
  const { close, replace } = useSheet();
  const [send] = useRequest(() => repost(content));

  return (
    <SheetPanel title={texts.repostContent}>
      {nbRepost > 0 && (
        <OptionRow
          icon="account-multiple-outline"
          label={texts.seeReposts}
          onPress={() =>
            navigation.replace('UserShowContent', {
              of: id,
              title,
              type: lists[typeContent],
            })
          }
        />
      )}
      {isReposted ? (
        <OptionRow
          icon="trash-can-outline"
          danger
          label={texts.deleteRepost}
          onPress={() => replace('modalDeleteRepost', { content })}
        />
      ) : (
        <>
          <OptionRow
            icon="repeat-variant"
            label={main.repost}
            onPress={() => {
              void send();
              close();
            }}
          />
          <OptionRow
            icon="comment-quote-outline"
            label={texts.repostWithComment}
            onPress={() =>
              navigation.replace('contentCreate', {
                typeContent: 'repost_content',
                contentReposted: content,
              })
            }
          />
        </>
      )}
    </SheetPanel>
  );
}

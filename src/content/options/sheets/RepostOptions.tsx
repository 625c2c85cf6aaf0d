import { useNavigation } from '../../../app/navigation';
import { useRequest } from '../../../app/net/useRequest';
import { useSheet } from '../../../app/sheets/openSheet';
import { useContent } from '../../../app/store/contents';
import { Main } from '../../../app/texts';
import { OptionRow } from '../../../app/ui/OptionRow';
import { SheetPanel } from '../../../app/ui/SheetPanel';
import { useTexts } from '../../../app/ui/texts';
import { repost } from '../requests';
import type { OptionsSheets } from '../sheets';
import { Options, RepostedBy } from '../texts';

const lists = { poll: 'pollRepost', poll_photos: 'pollPhotosRepost', opinion: 'opinionRepost' };

export default function RepostOptions(props: OptionsSheets['modalOptionsRepost']) {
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
              idContent: id,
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

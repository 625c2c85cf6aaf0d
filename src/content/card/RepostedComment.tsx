import { getMediaURL } from '../../shared/net/medias';
import { pushScreen } from '../../shared/open/navigation';
import { crownAction } from '../../shared/people/crownAction';
import { useContent } from '../../shared/state/contents';
import type { CommentRepost } from '../../shared/state/records';
import { Avatar } from '../../shared/ui/Avatar';
import { Face } from '../../shared/ui/Face';
import { Box, Ground, Tap, Words } from '../../shared/ui/Light';
import { LinkedText } from '../../shared/ui/LinkedText';
import { Photo } from '../../shared/ui/Photo';
import { showPictures } from '../../shared/media/showPictures';
import { fonts, sizes } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { themed } from '../../shared/ui/themed';
import { useTexts } from '../../shared/words/texts';
import { openContentOptions } from '../options/openOptions';
import { cardColors } from './cardColors';
import type { PlaceOfCard } from './Content';
import { Names } from './Names';
import { CardText } from './CardText';
import { cardLook } from './styles';
import { Card } from './texts';

/** A comment worth showing on, and what the one who shows it says. */
export function RepostedComment({
  item: given,
  fullscreen,
  noBorder,
}: PlaceOfCard & { item: CommentRepost }) {
  const item = useContent(given);
  const colors = useColors();
  const { commentReposted, photo } = useTexts(Card);
  const shared = cardLook(colors);
  const look = repostLook(colors);
  const { own, text: ink } = cardColors(item, colors);
  const text = [shared.text, own !== null && fonts.semi, { color: ink }];
  const openAuthor = () => pushScreen('Profile', { id: item.id_user_comment });
  const picture = item.file && getMediaURL('contents/comments/comments_media/', item.file);

  return (
    <Ground
      onPress={fullscreen ? undefined : () => openPage(item)}
      onHold={() => openContentOptions(item)}
      style={[shared.card, look.card, (fullscreen || noBorder) && shared.bare]}
    >
      <Box style={look.row}>
        <Face picture={item.profileImgUserRepost} size={49} />
        <Box style={look.column}>
          <Names
            name={item.nameUserRepost}
            username={item.pseudoUserRepost}
            date={item.date}
            colors={colors}
          />
          <CardText text={item.message} fullscreen={fullscreen}>
            {(lines) => (
              <LinkedText
                text={item.message}
                identified=""
                linkColor={colors.link}
                lines={lines}
                style={text}
              />
            )}
          </CardText>
        </Box>
      </Box>
      <Words style={look.label}>{commentReposted}</Words>
      <Box style={look.comment}>
        <Avatar
          user={item}
          id={item.id_user_comment}
          size={33}
          online={item.userStatus}
          markAction={crownAction(item)}
          onPress={openAuthor}
        />
        <Box style={look.column}>
          <Names
            name={item.nom}
            username={item.pseudo}
            date={item.datepoll}
            color={item.name_color}
            colors={colors}
            onPress={openAuthor}
          />
          {item.comment.trim() !== '' && (
            <CardText text={item.comment} fullscreen={fullscreen}>
              {(lines) => (
                <LinkedText
                  text={item.comment}
                  identified={item.identified}
                  linkColor={colors.link}
                  lines={lines}
                  style={text}
                />
              )}
            </CardText>
          )}
          {picture && (
            <Tap label={photo} style={look.picture} onPress={() => showPictures([picture])}>
              <Photo source={picture} style={look.photo} />
            </Tap>
          )}
        </Box>
      </Box>
    </Ground>
  );
}

function openPage(item: CommentRepost): void {
  pushScreen('windowContent', {
    id: item.id_content,
    type: item.type_content,
    IDToShow: item.id_comment,
  });
}

const repostLook = themed((colors) => ({
  card: { paddingLeft: 10, paddingRight: 15, paddingBottom: 14 },
  row: { flexDirection: 'row', gap: 10 },
  column: { flex: 1 },
  label: {
    ...sizes.date,
    ...fonts.medium,
    marginTop: 12,
    marginBottom: 6,
    marginLeft: 59,
    color: colors.quiet,
  },
  comment: {
    flexDirection: 'row',
    gap: 10,
    marginLeft: 59,
    padding: 12,
    borderWidth: 1,
    borderRadius: 15,
    borderColor: colors.borderColor,
  },
  picture: { height: 120, marginTop: 8, borderRadius: 10, overflow: 'hidden' },
  photo: { width: '100%', height: '100%', backgroundColor: colors.tint },
}));

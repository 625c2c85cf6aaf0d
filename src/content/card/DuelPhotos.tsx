import { vibrateOnAndroid } from '../../platform/haptics';
import { getMediaURL } from '../../shared/net/medias';
import { isMe } from '../../shared/net/session';
import { sendRequest } from '../../shared/ask/useRequest';
import { changeShown } from '../../shared/state/contents';
import type { PollPhotos } from '../../shared/state/records';
import { Button } from '../../shared/ui/Button';
import { Box, Tap, Words } from '../../shared/ui/Light';
import { Photo } from '../../shared/ui/Photo';
import { closePictures, showPictures } from '../../shared/media/showPictures';
import { Sign } from '../../shared/ui/Sign';
import { fonts } from '../../shared/ui/Text';
import { themed } from '../../shared/ui/themed';
import { textsNow, useTexts } from '../../shared/words/texts';
import { cardColors } from './cardColors';
import type { PartProps } from './PostedCard';
import { Card } from './texts';
import type { PhotoNumber } from './votes';
import { answerTo, percentOf, withPhotoVote } from './votes';

/** Photos to choose between. Each opens at full size, where it can be chosen. */
export function DuelPhotos({ item, colors }: PartProps<PollPhotos>) {
  const { photo: photoName } = useTexts(Card);
  const look = duelLook(colors);
  const { strong } = cardColors(item, colors);
  const photos = photosOf(item);
  const results = item.voted !== 0 || isMe(item.id_user);

  return (
    <Box style={look.photos}>
      {photos.map(({ number, source }, place) => {
        const percent = percentOf(item[`nbVotesPhoto${number}`], item.nbVotes);
        const own = item.voted === number;
        return (
          <Tap
            key={number}
            label={`${photoName} ${number}${results ? `, ${percent}%` : ''}`}
            selected={own}
            style={[look.place, photos.length === 3 && number === 3 && look.whole]}
            onPress={() => openPhotos(item, place)}
          >
            <Photo
              source={source}
              style={[
                look.photo,
                photos.length > 2 && look.small,
                results && !own && look.notChosen,
              ]}
            />
            {own && <Sign name="check-bold" style={look.chosen} />}
            {results && (
              <Box style={look.result}>
                <Box style={[look.share, { width: `${percent}%`, backgroundColor: strong }]} />
                <Words style={look.percent}>{`${percent}%`}</Words>
              </Box>
            )}
          </Tap>
        );
      })}
    </Box>
  );
}

function photosOf(item: PollPhotos): { number: PhotoNumber; source: string }[] {
  const count = item.photos_nb === 3 || item.photos_nb === 4 ? item.photos_nb : 2;
  return ([1, 2, 3, 4] as const).slice(0, count).map((number) => ({
    number,
    source: getMediaURL('contents/polls_photos/poll_photos_media/', item[`photo${number}`] ?? ''),
  }));
}

/** At full size, with a button below for those who haven't chosen yet. */
function openPhotos(item: PollPhotos, start: number): void {
  const photos = photosOf(item);
  showPictures(
    photos.map(({ source }) => source),
    {
      start,
      footer: item.voted
        ? undefined
        : (place) => (
            <Button
              kind="gradient"
              label={textsNow(Card).choosePicture}
              onPress={() => {
                closePictures();
                vote(item, photos[place]!.number);
              }}
            />
          ),
    },
  );
}

function vote(item: PollPhotos, photo: PhotoNumber): void {
  sendRequest(
    answerTo(item, {
      path: '/app/contents/polls_photos/pollsPhotosActions.php',
      fields: { idPollPhotos: item.id, action: 'vote', photoChoosen: photo },
      now() {
        changeShown(item, (duel) => withPhotoVote(duel, photo));
        vibrateOnAndroid(1);
      },
    }),
  );
}

const duelLook = themed((colors) => ({
  photos: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 5, marginLeft: 65, marginRight: 10 },
  place: { width: '50%', padding: 5 },
  whole: { width: '100%' },
  photo: {
    width: '100%',
    height: 240,
    borderWidth: 1,
    borderStyle: 'solid',
    borderRadius: 10,
    borderColor: colors.borderColor,
    backgroundColor: colors.borderColor,
  },
  small: { height: 190 },
  notChosen: { opacity: 0.6 },
  chosen: {
    position: 'absolute',
    top: 12,
    right: 12,
    width: 26,
    fontSize: 16,
    lineHeight: 26,
    textAlign: 'center',
    borderRadius: 13,
    overflow: 'hidden',
    color: 'rgb(127,0,133)',
    backgroundColor: 'white',
  },
  result: {
    position: 'absolute',
    left: 5,
    right: 5,
    bottom: 5,
    minHeight: 18,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    overflow: 'hidden',
    backgroundColor: 'rgba(0,0,0,.5)',
  },
  share: { position: 'absolute', left: 0, top: 0, bottom: 0 },
  percent: {
    ...fonts.bold,
    paddingRight: 8,
    fontSize: 12,
    lineHeight: 18,
    textAlign: 'right',
    color: 'white',
  },
}));

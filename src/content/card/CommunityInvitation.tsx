import { StyleSheet } from 'react-native';
import { getMediaURL } from '../../shared/net/medias';
import { pushScreen } from '../../shared/open/navigation';
import type { CommunityCard } from '../../shared/state/records';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { Face } from '../../shared/ui/Face';
import { Box, Ground, Tap, Words } from '../../shared/ui/Light';
import { Photo } from '../../shared/ui/Photo';
import { Sign } from '../../shared/ui/Sign';
import { fonts, sizes } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { gameName } from '../../shared/ui/games';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { Gradient } from '../../platform/Gradient';
import { cardLook } from './styles';
import { Card } from './texts';

const kinds = {
  group: {
    folder: 'contents/groups/groups_icon/',
    plate: 'rgb(119, 16, 128)',
    open: (id: string) => pushScreen('GroupHome', { idGroup: id }),
  },
  blindtest: {
    folder: 'games/blindtest_medias/icons/',
    plate: 'rgb(39, 156, 243)',
    gradient: ['rgb(61, 135, 237)', 'rgb(0, 188, 253)'],
    open: (id: string) => pushScreen('BlindTestCommunityShow', { blindtestID: id }),
  },
  quizz: {
    folder: 'games/quizz_community_medias/icons/',
    plate: 'rgb(251, 155, 120)',
    gradient: ['rgb(250, 116, 151)', 'rgb(254, 180, 68)'],
    open: (id: string) => pushScreen('QuizzCommunityShow', { quizzID: id }),
  },
} as const;

/** A group to join, or a quiz or blind test to play, made by a member. */
export function CommunityInvitation({ item }: { item: CommunityCard }) {
  const colors = useColors();
  const { play } = useTexts(Main);
  const texts = useTexts(Card);
  const kind = kinds[item.typeContent];
  const language = useLanguage();
  const name = item.typeContent === 'group' ? texts.group : gameName(item.typeContent, language);
  const open = () => kind.open(item.id);
  const look = cardLook(colors);

  return (
    <Ground label={`${name} ${item.title}`} onPress={open} style={[look.card, styles.card]}>
      {item.descContentHeader && (
        <Words style={[styles.header, { color: colors.quiet }]}>{item.descContentHeader}</Words>
      )}
      <Box style={styles.row}>
        <Box style={styles.icon}>
          <Photo source={getMediaURL(kind.folder, item.icon)} style={styles.picture} />
          <Words style={[styles.plate, { backgroundColor: kind.plate }]}>{name}</Words>
        </Box>
        <Box style={styles.column}>
          <Words lines={1} style={[styles.title, { color: colors.secondTextColor }]}>
            {item.title}
          </Words>
          <Tap style={styles.creator} onPress={() => pushScreen('Profile', { id: item.id_user })}>
            <Words style={look.small}>{texts.by}</Words>
            <Face picture={item.profile_img} size={20} />
            <Words lines={1} style={look.small}>
              {item.pseudo}
            </Words>
          </Tap>
          {'gradient' in kind ? (
            <Tap style={styles.play} onPress={open}>
              <Gradient colors={kind.gradient} angle={90} style={styles.button}>
                <Words style={styles.playWord}>{play}</Words>
              </Gradient>
            </Tap>
          ) : (
            <>
              <Words lines={3} style={look.small}>
                {item.description}
              </Words>
              <Box style={styles.members}>
                <Sign name="account-multiple" style={[styles.person, { color: colors.quiet }]} />
                <Words style={look.small}>{item.nbParticipants}</Words>
                <Sign name="arrow-right-circle" style={[styles.arrow, { color: colors.link }]} />
              </Box>
            </>
          )}
        </Box>
      </Box>
    </Ground>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 12, paddingBottom: 12 },
  header: { ...sizes.date, ...fonts.medium, marginBottom: 8 },
  row: { flexDirection: 'row', gap: 14 },
  icon: { width: 100, height: 100, borderRadius: 15, overflow: 'hidden' },
  picture: { width: 100, height: 100, backgroundColor: 'rgba(127,0,133,.08)' },
  plate: {
    ...fonts.bold,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    fontSize: 12,
    lineHeight: 22,
    textAlign: 'center',
    color: 'white',
  },
  column: { flex: 1, flexShrink: 1, gap: 4 },
  title: sizes.heading,
  creator: { ...inRow(5), minHeight: 24 },
  members: inRow(5),
  person: { fontSize: 16 },
  arrow: { marginLeft: 'auto', fontSize: 30 },
  play: { alignSelf: 'flex-end', marginTop: 'auto' },
  button: { height: 40, paddingHorizontal: 22, borderRadius: 20, justifyContent: 'center' },
  playWord: { ...sizes.name, color: 'white' },
});

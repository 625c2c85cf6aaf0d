import { StyleSheet } from 'react-native';
import { Gradient } from '../../../platform/Gradient';
import { cardGround, chatLooks } from '../../../shared/chat/looks';
import { Pill, PillWords } from '../../../shared/chat/Pill';
import { pushScreen } from '../../../shared/open/navigation';
import { disc } from '../../../shared/ui/disc';
import { Face } from '../../../shared/ui/Face';
import { inRow } from '../../../shared/ui/inRow';
import { Box, Tap, Words } from '../../../shared/ui/Light';
import { Sign } from '../../../shared/ui/Sign';
import { fonts, sizes } from '../../../shared/ui/Text';
import { useColors } from '../../../shared/ui/theme';
import { percentShown } from '../../../shared/words/counts';
import { useLanguage, useTexts } from '../../../shared/words/texts';
import { useAround } from '../around';
import { playPolls } from '../games';
import { MessagesContent } from '../texts';
import type { BodyProps } from './body';

/** A content that was shared: "poll=57". */
export function Content({ message, own, onPress, onHold }: BodyProps) {
  const texts = useTexts(MessagesContent);
  const [type = '', id = ''] = message.message.split('=');
  return (
    <>
      <Pill onPress={onPress ?? (() => pushScreen('windowContent', { id, type }))} onHold={onHold}>
        <PillWords title={own ? texts.seeSendContent : texts.seeReceiveContent} />
      </Pill>
      <Comment {...message} />
    </>
  );
}

export function Profile({ message, onPress, onHold }: BodyProps) {
  const { sharedProfile } = useTexts(MessagesContent);
  const { userSharedInfos: shared } = message;
  if (!shared) return null;
  const { id, pseudo, profile_img } = shared;
  return (
    <>
      <Pill onPress={onPress ?? (() => pushScreen('Profile', { id }))} onHold={onHold}>
        <Face picture={profile_img} size={44} />
        <PillWords title={sharedProfile} text={`@${pseudo}`} />
      </Pill>
      <Comment {...message} />
    </>
  );
}

/** What was written along with a share. */
function Comment({ param }: BodyProps['message']) {
  const looks = chatLooks(useColors());
  return param && <Words style={[looks.label, styles.comment]}>{param}</Words>;
}

export function CallCard({ message: { param, date }, own }: BodyProps) {
  const texts = useTexts(MessagesContent);
  const colors = useColors();
  const { call } = useAround();
  const isAnswered = param === '1';
  const ink = { color: isAnswered ? colors.secondTextColor : colors.danger };
  return (
    <Box style={[styles.card, { backgroundColor: colors.borderColor }]}>
      <Box style={styles.head}>
        <Box style={[styles.disc, { backgroundColor: colors.backgroundColor }]}>
          <Sign name={isAnswered ? 'phone' : 'phone-missed'} style={ink} />
        </Box>
        <Box>
          <Words style={[styles.title, ink]}>
            {isAnswered || own ? texts.callDone : `${texts.callDone} ${texts.missed}`}
          </Words>
          <Words style={[sizes.date, { color: colors.quiet }]}>{date}</Words>
        </Box>
      </Box>
      {call && (
        <Tap onPress={call} style={[styles.button, { backgroundColor: colors.backgroundColor }]}>
          <Words style={[styles.title, { color: colors.secondTextColor }]}>{texts.reCall}</Words>
        </Tap>
      )}
    </Box>
  );
}

/** How much two members had in common. */
export function DuelCard({ message: { message, date } }: BodyProps) {
  const texts = useTexts(MessagesContent);
  const language = useLanguage();
  const { talk, picture } = useAround();
  return (
    <Box style={[styles.card, styles.duel]}>
      <Gradient colors={cardGround} angle={135} style={StyleSheet.absoluteFill} />
      <Box style={styles.head}>
        <Sign name="sword-cross" style={styles.white} />
        <Words style={[styles.title, styles.white]}>{texts.pollsDuo}</Words>
      </Box>
      <Words
        style={[sizes.card, styles.white]}
      >{`${percentShown(message, language)} ${texts.commonResponses}`}</Words>
      <Words style={[sizes.date, styles.pale]}>{date}</Words>
      <Tap onPress={() => playPolls(talk, picture)} style={[styles.button, styles.light]}>
        <Words style={[styles.title, styles.white]}>{texts.replay}</Words>
      </Tap>
    </Box>
  );
}

const styles = StyleSheet.create({
  comment: { marginTop: 5 },
  card: { width: 190, gap: 8, padding: 10, borderRadius: 15 },
  duel: { width: 230, padding: 12, overflow: 'hidden' },
  head: inRow(10),
  disc: disc(40),
  title: { ...sizes.card, ...fonts.semi },
  white: { color: 'white' },
  pale: { color: 'rgba(255,255,255,.7)' },
  button: { height: 40, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  light: { backgroundColor: 'rgba(255,255,255,.18)' },
});

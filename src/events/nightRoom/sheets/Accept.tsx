import { StyleSheet, View } from 'react-native';
import { trade } from '../../../shared/ask/trade';
import { useRequest } from '../../../shared/ask/useRequest';
import { useSignal } from '../../../shared/basics/signal';
import { record } from '../../../shared/net/shapes';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { newestID } from '../../../shared/state/mergeMessages';
import { useStore } from '../../../shared/state/store';
import { Button } from '../../../shared/ui/Button';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Text } from '../../../shared/ui/Text';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { lineOf, newLine, shownMessages, sideOf } from '../chat';
import { NightFace, OnNight } from '../Night';
import type { Line, NightMessage, Self } from '../records';
import { DuelResult, path } from '../records';
import { ZuzozOdov } from '../texts';
import { priceWithdrawn } from '../useRoom';

const Fought = record({ infoResultDuel: DuelResult });

/** What the room hears of a duel that the member has accepted. */
function finishedDuel(me: Self, launched: Line, result: DuelResult): Line {
  const { gigs, idUserWinner, pseudoElseUser, insertID } = result;
  const own = sideOf(me);
  const { id_user, pseudo, profileImg, anonymous } = launched;
  const other = { id_user, pseudo, profileImg, anonymous };
  const [winner, loser] = idUserWinner === me.id ? [own, other] : [other, own];
  const message = [gigs, idUserWinner, pseudoElseUser, loser.id_user].join('|');
  const line = { id: insertID, type: 'finishDuel', message };
  return newLine(own, line, {
    id_user_launch: id_user,
    idUserWinner,
    gigs,
    idDuel: launched.id,
    userWinInfos: winner,
    userLoseInfos: loser,
  });
}

/** Codes for a challenge that somebody else was faster to take, or that is gone. */
const gone = [250, 404, 180.1];

/** The member and who has challenged the room, face to face. */
export default function Accept({ challenge, me, tell }: SheetProps<'modalZuzozOdovAccept'>) {
  const words = useTexts(ZuzozOdov);
  const { accept } = useTexts(Main);
  const { close, leave, replace } = useSheet();
  const own = useStore(({ profileUpdate }) => profileUpdate.userInfos.profile_img);
  const { id, type, id_user: launcher, pseudo, profileImg, anonymous, message } = challenge;
  const isDuel = type === 'launchDuel';
  const title = isDuel ? words.launchADuel : words.launchAJustPrice;
  const about = isDuel ? words.acceptDuelDesc : words.acceptJustPriceDesc;

  useSignal(priceWithdrawn, (partyID) => {
    if (!isDuel && partyID === message) leave();
  });

  function onRefused(code: number) {
    if (gone.includes(code)) tell({ type: 'taken', line: id });
  }
  function foughtHere(line: NightMessage) {
    const [gigs, idUserWinner, pseudoElseUser] = line.message.split('|');
    const isThis =
      line.type === 'finishDuel' && line.id_user === me.id && pseudoElseUser === pseudo;
    const about = { pseudoElseUser: pseudo, profileImg, isAnonymous: anonymous, insertID: line.id };
    return isThis && Fought({ infoResultDuel: { gigs, idUserWinner, ...about } });
  }
  /** It may have happened all the same: then the room shows how it has ended. */
  const onFailed = () => tell({ type: 'open' });
  const [fight, isFighting] = useRequest(() =>
    trade({
      path: path.actions,
      fields: { action: 'acceptDuel', idDuel: message, idMessage: id },
      shape: Fought,
      arrival: lineOf(Math.max(Number(id), newestID(shownMessages())), foughtHere),
      gain: ({ infoResultDuel: { idUserWinner, gigs } }) =>
        idUserWinner === launcher ? -gigs : gigs,
      sheet: 'stays',
      onDone({ infoResultDuel: duelResult }) {
        tell({ type: 'fought', line: finishedDuel(me, challenge, duelResult) });
        const won = duelResult.idUserWinner !== launcher;
        replace('modalZuzozOdovDuelResult', { duelResult, won });
      },
      onRefused,
      onFailed,
    }),
  );
  const [play, isJoining] = useRequest(() =>
    trade({
      path: path.actions,
      fields: { action: 'acceptJustPrice', idJustPrice: message, idMessage: id },
      // If it was somebody else, the service says so before the party begins.
      arrival: lineOf(Number(id) - 1, (line) => line.id === id && line.isPlayed),
      sheet: 'closesWhenDone',
      onDone: () => tell({ type: 'accepts', partyID: message }),
      // Nobody waits here for somebody who plays already.
      onRefused(code) {
        onRefused(code);
        close();
      },
      onFailed,
    }),
  );

  return (
    <OnNight>
      <SheetPanel>
        <View role="group" aria-label={title} style={styles.body}>
          <View style={styles.faces}>
            <NightFace picture={own} hidden={false} size={72} style={styles.own} />
            <NightFace picture={profileImg} hidden={anonymous} size={72} style={styles.other} />
          </View>
          <Text size="dialog" center>{`${pseudo} ${title}`}</Text>
          <Text color="quiet" center>
            {`${about} ${pseudo}, ${words.acceptDuelDesc2}.`}
          </Text>
          {!isDuel && (
            <Text center style={styles.rules}>
              {words.rulesJustPrice}
            </Text>
          )}
          <Button
            full
            label={accept}
            busy={isFighting || isJoining}
            onPress={() => void (isDuel ? fight() : play())}
            style={styles.button}
          />
        </View>
      </SheetPanel>
    </OnNight>
  );
}

const ring = { borderWidth: 4, borderColor: 'rgb(25,25,25)', borderRadius: 40 };
const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: 8, paddingTop: 20, paddingHorizontal: 10 },
  faces: { flexDirection: 'row', marginBottom: 6 },
  own: { ...ring, zIndex: 1 },
  other: { ...ring, marginLeft: -18 },
  rules: { color: 'rgb(255,120,39)' },
  button: { marginTop: 14 },
});

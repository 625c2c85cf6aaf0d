import { StyleSheet, View } from 'react-native';
import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { Face } from '../../shared/ui/Face';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { pointsOf } from '../score';
import { useGroupInfo } from '../state';
import { GroupOptions } from '../texts';
import { actions } from '../useGroup';
import { Amount } from './Amount';

/** Gives a member of the group some of one's own Doro. */
export default function GiveGigs({ idGroup, member }: SheetProps<'modalGroupGiveGigs'>) {
  const words = useTexts(GroupOptions);
  const { busy, replace } = useSheet();
  const score = useGroupInfo(idGroup)?.score ?? '';
  const { id: idElseUser, pseudo, nom, profile_img } = member;
  const [give] = useRequest((gigsNB: number) =>
    trade({
      price: gigsNB,
      path: actions,
      fields: { action: 'giveGigs', idGroup, value: gigsNB, idElseUser },
      sheet: 'stays',
      toast: 'long',
      onDone: () => replace('modalApprovedGigsOffer', { userToOffer: member, gigsNB }),
    }),
  );

  return (
    <SheetPanel title={words.giveGigs} text={words.scoreInfo}>
      <Text weight="semi" color="link" style={styles.most}>
        {`${words.scoreInfo2} : ${Math.round(pointsOf(score) / 10)} Doro`}
      </Text>
      <Amount
        busy={busy}
        onSend={(amount) => (amount ? void give(amount) : showToast(words.wholeAmount))}
        to={
          <View style={styles.member}>
            <Face picture={profile_img} size={50} />
            <Text size="date" weight="semi" numberOfLines={1}>
              {nom || pseudo}
            </Text>
          </View>
        }
      />
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  most: { paddingHorizontal: 5, paddingBottom: 12 },
  member: { maxWidth: 76, alignItems: 'center', gap: 2 },
});

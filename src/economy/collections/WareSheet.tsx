import { StyleSheet, View } from 'react-native';
import { settings } from '../../platform/settings';
import { session } from '../../shared/net/session';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { WareCard } from '../WareCard';
import { Collection } from './texts';
import { useWear } from './useWear';
import { reservedWare } from './Wardrobe';

/** One badge or hat: whose it is, and putting it on or taking it off. */
export default function WareSheet({
  kind,
  ware,
  onWorn,
}: SheetProps<'modalBadgeBuy'> | SheetProps<'modalHatBuy'>) {
  const texts = useTexts(Collection);
  const { busy } = useSheet();
  const isOwned = useStore(({ profileUpdate: me }) =>
    (kind === 'badge' ? me.userBadges : me.userHats).includes(ware.id),
  );
  const isWorn = useStore((state) => state.profileUpdate.userInfos[kind] === ware.id);
  const { wear, remove } = useWear(kind, 'closesWhenDone', onWorn);
  const { idUserSession: me } = session;
  const isReserved = ware.id === reservedWare;
  const mayWear =
    isOwned ||
    settings.superAdminUsers.includes(me) ||
    (isReserved && settings.mediatorUsers.includes(me));

  return (
    <SheetPanel
      title={kind === 'badge' ? 'Badge' : 'Couvre-Chef'}
      text={isOwned ? texts.own : texts.noOwn}
    >
      <View style={styles.ware}>
        <WareCard kind={kind} ware={ware} />
        {isReserved && <Text color="quiet">{texts.reserved}</Text>}
        {ware.last_time_seen !== '' && (
          <Text color="quiet">{`${texts.lastTimeShop} ${ware.last_time_seen}`}</Text>
        )}
      </View>
      {mayWear && (
        <Button
          full
          kind={isWorn ? 'second' : 'main'}
          danger={isWorn}
          label={isWorn ? texts.delete : texts.setAs}
          busy={busy}
          onPress={isWorn ? remove : () => wear(ware.id)}
          style={styles.action}
        />
      )}
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  ware: { alignItems: 'center', gap: 8, paddingBottom: 12 },
  action: { marginHorizontal: 5, marginBottom: 8 },
});

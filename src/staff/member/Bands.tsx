import { StyleSheet, View } from 'react-native';
import { useRequest } from '../../shared/ask/useRequest';
import type { Fields } from '../../shared/net/requests';
import { openSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import type { IconName } from '../../shared/ui/pictures/glyphs';
import { Text } from '../../shared/ui/Text';
import type { Tone } from '../shared/tones';
import { useTones } from '../shared/tones';
import { tellDone, whenDecided } from '../shared/DoneBar';
import { useMayActOn } from '../shared/rank';
import type { OnAccount } from './account';
import { actOn, catchUp } from './account';

/** What holds for a member at the moment, each with its end. */
export function Bands(about: OnAccount) {
  const { account } = about;
  const mayAct = useMayActOn(account.id);
  const { id, banShadow, tagInfo } = account;
  const { isBanned, isBannedShadow, isTagged, isUserVerification } = account;
  if (!isBanned && !isBannedShadow && !isTagged && !isUserVerification) return null;
  return (
    <View style={styles.bands}>
      {isBanned && (
        <Band
          tone="danger"
          icon="gavel"
          title={`Banni : ${account.bannedReason}`}
          text={`Par ${account.bannedBy || 'Inconnu'}, ${account.bannedDate} · Fin : ${account.untilBanned}`}
          button="Débannir"
          onPress={mayAct && (() => openSheet('modalAdminBan', { ...about, lifts: true }))}
        />
      )}
      {isBannedShadow && banShadow && (
        <Ending
          tone="danger"
          icon="eye-off-outline"
          title={`Shadowban · Fin : ${banShadow.until}`}
          text={`${banShadow.auto ? 'Automatique' : `Par ${banShadow.banned_by}`}, ${banShadow.started}`}
          button="Lever"
          path="/app/admin/users/userBan.php"
          fields={{ unshadowBan: 1, idUser: id }}
          done="Le shadowBan a été retiré"
          ends="isBannedShadow"
          about={about}
        />
      )}
      {isTagged && tagInfo && (
        <Ending
          tone="orange"
          icon="pin"
          title={`Épinglé : ${tagInfo.tag}`}
          text={`Par ${tagInfo.pseudoUser}, ${tagInfo.date}`}
          button="Retirer"
          path="/app/admin/users/userProfile.php"
          fields={{ setProfileInfos: 1, type: 'tag', value: 'none', idUser: id }}
          done="Epingle supprimée"
          ends="isTagged"
          about={about}
        />
      )}
      {isUserVerification && (
        <Ending
          tone="teal"
          icon="card-account-details-outline"
          title={`Vérification d'identité : ${account.verificationStatus || 'demandé'}`}
          text={[
            `Par ${account.userVerifiedBy || 'Inconnu'}`,
            account.typeVerif,
            account.verificationReason && `Raison : ${account.verificationReason}`,
            account.verificationMessage && `Info : ${account.verificationMessage}`,
          ]
            .filter(Boolean)
            .join(' · ')}
          button="Annuler"
          path="/app/admin/users/userVerifications.php"
          fields={{ idUser: id, type: 'cancelVerification' }}
          done="Demande de vérification annulé"
          ends="isUserVerification"
          about={about}
        />
      )}
    </View>
  );
}

interface BandProps {
  tone: Tone;
  icon: IconName;
  title: string;
  text: string;
  button: string;
  busy?: boolean;
  /** Without it there is no button. */
  onPress: false | (() => void);
}

function Band({ tone, icon, title, text, button, busy, onPress }: BandProps) {
  const { ink, ground } = useTones()[tone];
  return (
    <View style={[styles.band, { backgroundColor: ground }]}>
      <Icon name={icon} size={22} style={{ color: ink }} />
      <View style={styles.words}>
        <Text size="username" weight="bold" color={ink}>
          {title}
        </Text>
        <Text size="date">{text}</Text>
      </View>
      {onPress && <Button small kind="second" label={button} busy={busy} onPress={onPress} />}
    </View>
  );
}

interface EndingProps extends Omit<BandProps, 'onPress' | 'busy'> {
  about: OnAccount;
  path: string;
  fields: Fields;
  done: string;
  /** What isn't so any longer then. */
  ends: 'isBannedShadow' | 'isTagged' | 'isUserVerification';
}

/** Ends by a touch. It stays until the service has confirmed. */
function Ending({ about, path, fields, done, ends, ...band }: EndingProps) {
  const { account, change } = about;
  const mayAct = useMayActOn(account.id);
  const [end, busy] = useRequest(() =>
    actOn(about, {
      path,
      fields,
      unread: true,
      onDone() {
        tellDone(done);
        change({ [ends]: false });
      },
      onRefused: whenDecided(() => void catchUp(about)),
      told: (now) => !now[ends],
    }),
  );
  return <Band {...band} busy={busy} onPress={mayAct && (() => void end())} />;
}

const styles = StyleSheet.create({
  bands: { gap: 6 },
  band: {
    ...inRow(10),
    minHeight: 52,
    paddingVertical: 6,
    paddingLeft: 12,
    paddingRight: 8,
    borderRadius: 10,
  },
  words: { flex: 1 },
});

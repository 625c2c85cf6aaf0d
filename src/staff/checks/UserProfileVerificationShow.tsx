import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gradient } from '../../platform/Gradient';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useRequest } from '../../shared/ask/useRequest';
import { dayFirst, orderedLike } from '../../shared/basics/dateOrder';
import { showPictures } from '../../shared/media/showPictures';
import { getMediaURL } from '../../shared/net/medias';
import { orNull, record } from '../../shared/net/shapes';
import type { ScreenProps } from '../../shared/open/names';
import { pushScreen } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { useLeave } from '../../shared/open/useLeaveGuard';
import { DateField } from '../../shared/ui/DateField';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { KeyboardSpace } from '../../shared/ui/KeyboardSpace';
import { Photo } from '../../shared/ui/Photo';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Spinner } from '../../shared/ui/Spinner';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Touchable, TouchHighlight } from '../../shared/ui/Touchable';
import { ActionButton } from '../shared/Actions';
import { isBirthDate, notABirthDate } from '../shared/birthDate';
import { tellDone, whenDecided } from '../shared/DoneBar';
import { carryOut, step } from '../shared/steps';
import { useTones } from '../shared/tones';
import { Identity } from './identity';

const path = '/app/admin/users/userVerifications.php';
const account = '/app/admin/users/userProfile.php';
const birth = { setProfileInfos: 1, type: 'Date de naissance' };

/** One member who asks for the tick: the pictures side by side, and the decision. */
export default function UserProfileVerificationShow(
  props: ScreenProps<'UserProfileVerificationShow'>,
) {
  const { idUser } = props.route.params;
  const leave = useLeave();
  const page = useLoaded({
    path,
    fields: { type: 'showProfileVerification', idUser },
    bare: true,
    shape: record({ userInfos: orNull(Identity) }),
    onLoaded({ userInfos }) {
      if (userInfos) return;
      tellDone('La demande a déjà été traité');
      leave();
    },
  });
  return (
    <Loaded of={page}>
      {({ userInfos }) => userInfos && <Case idUser={idUser} identity={userInfos} onEnd={leave} />}
    </Loaded>
  );
}

interface CaseProps {
  idUser: string;
  identity: Identity;
  onEnd: () => void;
}

function Case({ idUser, identity, onEnd }: CaseProps) {
  const { bottom } = useSafeAreaInsets();
  const [birthdate, setBirthdate] = useState(dayFirst(identity.birthdate));
  const value = orderedLike(identity.birthdate, birthdate);
  const [send, isAccepting] = useRequest(() => ({
    path,
    post: (signal) =>
      carryOut(
        [
          // It decides whether the member counts as a minor: nobody is accepted with the wrong one.
          ...(value === identity.birthdate
            ? []
            : [step({ path: account, fields: { ...birth, idUser, value } })]),
          step({ path, fields: { type: 'acceptProfileVerification', idUser } }),
        ],
        signal,
      ),
    toast: 'long',
    onDone() {
      tellDone('Demande accepté');
      onEnd();
    },
    onRefused: whenDecided(onEnd),
  }));
  const accept = () =>
    value === identity.birthdate || isBirthDate(birthdate) ? void send() : showToast(notABirthDate);
  return (
    <KeyboardSpace style={[styles.page, { paddingBottom: Math.max(bottom, 12) }]}>
      <Who idUser={idUser} identity={identity} />
      <Pictures identity={identity} />
      {isAccepting ? (
        <Spinner size={30} />
      ) : (
        <>
          <DateField label="Date de naissance" value={birthdate} onChangeText={setBirthdate} />
          <View style={styles.line}>
            <ActionButton
              full
              label="Refuser"
              icon="close"
              tone="danger"
              onPress={() =>
                openSheet('modalRefuseProfileVerification', { idUser, identity, onEnd })
              }
            />
            <ActionButton full label="Confirmer" icon="check" tone="green" onPress={accept} />
          </View>
        </>
      )}
    </KeyboardSpace>
  );
}

function Who({ idUser, identity }: Pick<CaseProps, 'idUser' | 'identity'>) {
  const { ink, ground } = useTones().green;
  const { nom, pseudo, profile_img: picture, referInfos, referInfosID } = identity;
  return (
    <>
      <TouchHighlight onPress={() => pushScreen('UserProfile', { id: idUser })} style={styles.who}>
        <Face picture={picture} size={50} />
        <View>
          <Text size="message">
            {'Nom : '}
            <Text size="message" weight="bold">
              {nom}
            </Text>
          </Text>
          <Text color="quiet">
            {'Pseudo : '}
            <Text weight="bold" color="quiet">{`@${pseudo}`}</Text>
          </Text>
        </View>
      </TouchHighlight>
      {referInfos !== null && (
        <Touchable
          onPress={() => referInfosID && pushScreen('UserProfile', { id: referInfosID })}
          style={[styles.referrer, { backgroundColor: ground }]}
        >
          <Text weight="bold" numberOfLines={1} color={ink} style={styles.fill}>
            {`⚠️ Parrainé par : @${referInfos}`}
          </Text>
          <Icon name="chevron-right" size={22} style={{ color: ink }} />
        </Touchable>
      )}
    </>
  );
}

/** What has to show the same person. */
function Pictures({ identity }: Pick<CaseProps, 'identity'>) {
  const { selfie, identity_card: card, old_profile_img: before, profile_img: now } = identity;
  const sent = 'admin/identity_profile_verification/';
  const face = getMediaURL('users/avatars/', now);
  if (before !== null) {
    return (
      <>
        <Picture
          label="Ancienne photo de profil validée"
          source={getMediaURL('admin/temp_avatars_verify/', before)}
        />
        <Picture label="Nouvelle Photo de profil" source={face} />
      </>
    );
  }
  return (
    <>
      <View style={[styles.line, styles.fill]}>
        <Picture label="Photo de profil" source={face} />
        <Picture label="Selfie" source={getMediaURL(sent, selfie)} />
      </View>
      <Picture label="Carte d'identité" source={getMediaURL(sent, card)} />
    </>
  );
}

function Picture({ label, source }: { label: string; source: string }) {
  return (
    <Touchable
      accessibilityLabel={`Agrandir : ${label}`}
      onPress={() => showPictures([source])}
      style={styles.picture}
    >
      <Photo source={source} style={StyleSheet.absoluteFill} />
      <Gradient colors={['rgba(0,0,0,.5)', 'rgba(0,0,0,0)']} style={styles.shade}>
        <Text weight="bold" center color="white">
          {label}
        </Text>
      </Gradient>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 8, paddingHorizontal: 16 },
  fill: { flex: 1 },
  who: { ...inRow(12), minHeight: 58, borderRadius: 10 },
  referrer: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: 12,
    borderRadius: 15,
  },
  line: { flexDirection: 'row', gap: 8 },
  picture: { flex: 1, minHeight: 60, borderRadius: 15, overflow: 'hidden' },
  shade: { height: 60, paddingTop: 10 },
});

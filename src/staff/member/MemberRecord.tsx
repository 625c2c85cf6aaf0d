import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { showPictures } from '../../shared/media/showPictures';
import { getMediaURL } from '../../shared/net/medias';
import { pushScreen } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { useStore } from '../../shared/state/store';
import { column } from '../../shared/ui/column';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Photo } from '../../shared/ui/Photo';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { Touchable, TouchHighlight } from '../../shared/ui/Touchable';
import { ActionRow } from '../shared/Actions';
import { DoneBar } from '../shared/DoneBar';
import { outOfReach, useMayActOn, useMayShutOut } from '../shared/rank';
import type { OnAccount } from './account';
import { picturesOf } from './account';
import { Bands } from './Bands';
import type { Reported } from './feature';
import { accountFields, shownValue } from './fields';
import { Marks } from './Marks';
import { pictureOf } from './purchases';
import { Written } from './Written';

export function MemberRecord({ reported, ...about }: OnAccount & { reported: Reported }) {
  const { account } = about;
  const { borderColor, backgroundColor } = useColors();
  const { bottom } = useSafeAreaInsets();
  const mayAct = useMayActOn(account.id);
  const mayShutOut = useMayShutOut(account.id);
  const pictures = picturesOf(account).map((file) => getMediaURL('users/avatars/', file));

  return (
    <View style={styles.fill}>
      <View style={styles.fill}>
        <ScrollView contentContainerStyle={styles.page}>
          <View style={styles.top}>
            <Touchable
              accessibilityLabel={`Photos de ${account.pseudo}`}
              onPress={() => showPictures(pictures)}
            >
              <Face picture={account.profile_img} size={72} />
            </Touchable>
            <View style={styles.names}>
              <Text size="dialog" numberOfLines={2}>
                {account.nom}
              </Text>
              <Text color="quiet">{`@${account.pseudo} · ID : ${account.id}`}</Text>
              <Marks {...about} />
            </View>
          </View>
          <Bands {...about} />
          <Fields {...about} />
          <Warnings {...about} />
          <Payments {...about} />
          <Others {...about} />
          <Written account={account} />
        </ScrollView>
        <DoneBar above />
      </View>
      <View
        style={[
          styles.foot,
          { backgroundColor, borderTopColor: borderColor, paddingBottom: bottom + 12 },
        ]}
      >
        {!mayAct && (
          <Text color="quiet" center>
            {outOfReach}
          </Text>
        )}
        <ActionRow
          of={
            mayAct
              ? [
                  mayShutOut && {
                    label: 'Identité',
                    icon: 'card-account-details-outline',
                    tone: 'plain',
                    onPress: () => openSheet('modalAdminAskVerification', about),
                  },
                  {
                    label: 'Avertir',
                    icon: 'alert-outline',
                    tone: 'orange',
                    onPress: () => openSheet('modalAdminAvert', { ...about, reported }),
                  },
                  mayShutOut && {
                    label: account.isBanned ? 'Débannir' : 'Bannir',
                    icon: account.isBanned ? 'lock-open-outline' : 'gavel',
                    tone: account.isBanned ? 'green' : 'danger',
                    full: !account.isBanned,
                    onPress: () =>
                      openSheet('modalAdminBan', { ...about, lifts: account.isBanned }),
                  },
                ]
              : []
          }
        />
      </View>
    </View>
  );
}

/** A touch changes one. */
function Fields(about: OnAccount) {
  const level = useStore((state) => state.profileUpdate.userStatus);
  const mayAct = useMayActOn(about.account.id);
  const mayShutOut = useMayShutOut(about.account.id);
  return (
    <View style={styles.fields}>
      {accountFields.map((field) => (
        <TouchHighlight
          key={field.type}
          disabled={!(field.isSecret ? mayShutOut : mayAct) || (field.isGuarded && level < 2)}
          onPress={() => openSheet('modalAdminUserParams', { ...about, field })}
          style={styles.field}
        >
          <Text size="date" color="quiet">
            {field.label ?? field.type}
          </Text>
          <Text size="option" numberOfLines={1}>
            {shownValue(field, about.account)}
          </Text>
        </TouchHighlight>
      ))}
      <TouchHighlight
        disabled={!mayAct || level < 2}
        onPress={() => openSheet('modalAdminGigs', about)}
        style={styles.field}
      >
        <Text size="date" color="quiet">
          Doro
        </Text>
        <Text size="option">{about.account.gigs}</Text>
      </TouchHighlight>
    </View>
  );
}

function Warnings(about: OnAccount) {
  const { account } = about;
  const { borderColor, danger } = useColors();
  const { averts } = account;
  const mayAct = useMayActOn(account.id);
  return (
    <View>
      <View style={styles.heading}>
        <Text size="heading" role="heading" style={styles.fill}>
          Avertissements
        </Text>
        {[1, 2, 3].map((count) => (
          <View
            key={count}
            style={[styles.bar, { backgroundColor: averts.length >= count ? danger : borderColor }]}
          />
        ))}
        <Text size="username" weight="bold" color={averts.length ? 'danger' : 'quiet'}>
          {`${averts.length} sur 3`}
        </Text>
      </View>
      {averts.map(({ id, reason, date, picture, ...warning }) => (
        <View key={id} style={styles.warning}>
          <TouchHighlight
            disabled={!mayAct}
            style={styles.fill}
            onPress={() => openSheet('modalDeleteAvert', { ...about, idAvert: id })}
          >
            <Text size="option">{reason}</Text>
            <Text size="username" color="quiet">
              {`Par ${warning.pseudoUserAvert ?? 'Inconnu'}`}
            </Text>
            {warning.id_user !== account.id && (
              <Text size="username" color="quiet">
                {`${warning.pseudo} (ID : ${warning.id_user})`}
              </Text>
            )}
          </TouchHighlight>
          {picture && (
            <Touchable
              accessibilityLabel={`Image : ${reason}`}
              onPress={() => showPictures([getMediaURL('admin/averts_pictures/', picture)])}
            >
              <Photo
                source={getMediaURL('admin/averts_pictures/', picture)}
                style={styles.picture}
              />
            </Touchable>
          )}
          <Text size="username" color="quiet">
            {date}
          </Text>
        </View>
      ))}
    </View>
  );
}

function Payments({ account: { id, payments } }: OnAccount) {
  if (!payments.length) return null;
  return (
    <View>
      <Text size="heading" role="heading">
        Achats
      </Text>
      {payments.map(
        ({ type, product, untilGrade, price, date, offered_to: to, id_user: from }, place) => (
          <View key={place} style={styles.payment}>
            <Picture name={pictureOf(type)} size={40} />
            <View style={styles.fill}>
              <Text size="option">{`${product}${untilGrade ? ` - Expire le ${untilGrade}` : ''}`}</Text>
              <Text size="username" color="online">{`${price}€`}</Text>
              <Text size="username" color="quiet">
                {date}
              </Text>
              {to && (
                <Text size="username" color="online">
                  {to === id ? `Offert par userID = ${from}` : `Offert à userID = ${to}`}
                </Text>
              )}
            </View>
          </View>
        ),
      )}
    </View>
  );
}

/** Who else comes from the same device or address. */
function Others({ account: { multipleAccounts } }: OnAccount) {
  if (!multipleAccounts.length) return null;
  return (
    <View>
      <Text size="heading" role="heading">
        Comptes multiples
      </Text>
      {multipleAccounts.map(({ id, pseudo, profile_img: picture }) => (
        <TouchHighlight
          key={id}
          onPress={() => pushScreen('UserProfile', { id })}
          style={styles.other}
        >
          <Face picture={picture} size={35} />
          <View>
            <Text size="name">{pseudo}</Text>
            <Text size="username" color="quiet">{`ID : ${id}`}</Text>
          </View>
        </TouchHighlight>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { ...column, gap: 20, padding: 16 },
  top: inRow(14),
  names: { flex: 1 },
  fields: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 2 },
  field: { width: '50%', minHeight: 46, justifyContent: 'center', paddingRight: 8 },
  heading: inRow(4),
  bar: { width: 26, height: 8, borderRadius: 4 },
  warning: { ...inRow(12), minHeight: 50 },
  picture: { width: 40, height: 40, borderRadius: 7 },
  payment: { ...inRow(8), paddingVertical: 6 },
  other: { ...inRow(12), minHeight: 50 },
  foot: { paddingTop: 10, paddingHorizontal: 16, borderTopWidth: 1 },
});

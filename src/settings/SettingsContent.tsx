import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Loaded } from '../shared/ask/Loaded';
import { useNavigation } from '../shared/open/navigation';
import { session } from '../shared/net/session';
import { openSheet } from '../shared/open/openSheet';
import { useStore } from '../shared/state/store';
import { column } from '../shared/ui/column';
import { Divider } from '../shared/ui/Divider';
import { Face } from '../shared/ui/Face';
import { inRow } from '../shared/ui/inRow';
import { OptionRow } from '../shared/ui/OptionRow';
import { Icon } from '../shared/ui/pictures/Icon';
import { RoundButton } from '../shared/ui/RoundButton';
import { SettingShapes } from '../shared/ui/Skeleton';
import { Text } from '../shared/ui/Text';
import { Touchable } from '../shared/ui/Touchable';
import { useTexts } from '../shared/words/texts';
import { openLink } from '../platform/browser';
import { settings as build } from '../platform/settings';
import * as texts from './texts';
import type { ChangeSettings, Credential, Settings } from './useSettings';
import { useSettings } from './useSettings';

/** The account: how the member signs in, whom they keep away, and how they leave for good. */
export default function SettingsContent() {
  const [loaded, change] = useSettings();

  return (
    <Loaded of={loaded} skeleton={<SettingShapes />}>
      {(settings) => (
        <Page>
          <Member />
          <Credentials settings={settings} onChange={change} />
          <Pages />
          <Divider />
          <Elsewhere />
          <Legal />
          <Leave />
        </Page>
      )}
    </Loaded>
  );
}

function Page({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}>
      {children}
    </ScrollView>
  );
}

function Member() {
  const words = useTexts(texts.SettingsContent);
  const navigation = useNavigation();
  const { nom, pseudo, profile_img } = useStore((state) => state.profileUpdate.userInfos);
  return (
    <View style={styles.member}>
      <Face picture={profile_img} size={70} />
      <View style={styles.words}>
        <Text size="dialog" numberOfLines={1}>
          {nom || pseudo}
        </Text>
        <Touchable
          role="link"
          hitSlop={12}
          style={styles.edit}
          onPress={() => navigation.navigate('ProfileEdit')}
        >
          <Text color="quiet" style={styles.underlined}>
            {words.edit}
          </Text>
        </Touchable>
      </View>
    </View>
  );
}

interface CredentialsProps {
  settings: Settings;
  onChange: ChangeSettings;
}

function Credentials({ settings: { userEmail, userPhone }, onChange }: CredentialsProps) {
  const words = useTexts(texts.SettingsContent);
  /** Who vouches for the member; the address is then theirs to change. */
  const provider = useStore((state) => state.profileUpdate.userInfos.register_type);
  const edit = (credential: Credential, value: string) => () =>
    openSheet('modalInfosAccountModify', { credential, value, onChanged: onChange });

  return (
    <>
      <OptionRow
        icon="email-outline"
        label={words.email}
        description={userEmail || words.notDefined2}
        disabled={provider !== null}
        right={
          provider === null ? (
            arrow
          ) : provider === 'google' || provider === 'apple' ? (
            <Icon name={provider} size={22} color="quiet" />
          ) : (
            <View />
          )
        }
        onPress={edit('email', userEmail)}
      />
      <OptionRow
        icon="phone-outline"
        label={words.phoneNumber}
        description={userPhone?.space || words.notDefined}
        right={arrow}
        onPress={edit('phone', userPhone?.string ?? '')}
      />
      {provider === null && (
        <OptionRow
          icon="lock-outline"
          label={words.updatePassword}
          right={arrow}
          onPress={edit('setPassword', '')}
        />
      )}
    </>
  );
}

function Pages() {
  const words = useTexts(texts.SettingsContent);
  const navigation = useNavigation();
  const open = (type: 'confidentiality' | 'notifications') => () =>
    navigation.navigate('SettingsCat', { type, title: words[type] });
  return (
    <>
      <OptionRow
        icon="shield-lock-outline"
        label={words.confidentiality}
        right={arrow}
        onPress={open('confidentiality')}
      />
      <OptionRow
        icon="bell-outline"
        label={words.notifications}
        right={arrow}
        onPress={open('notifications')}
      />
      <OptionRow
        icon="account-cancel-outline"
        label={words.blockedAccounts}
        right={arrow}
        onPress={() => navigation.navigate('BlockedAccounts')}
      />
    </>
  );
}

const arrow = <Icon name="chevron-right" size={22} color="quiet" />;

/** Rozider's own accounts on other networks, as far as they are known. */
function Elsewhere() {
  const { tiktok, instagram, x } = build.officialSocialLinks;
  const accounts = [
    { name: 'TikTok', address: tiktok, icon: 'music-note' },
    { name: 'Instagram', address: instagram, icon: 'instagram' },
    { name: 'X', address: x, icon: <Text size="dialog">X</Text> },
  ] as const;
  const known = accounts.filter(({ address }) => address);
  if (known.length === 0) return null;
  return (
    <View style={styles.elsewhere}>
      {known.map(({ name, address, icon }) => (
        <RoundButton
          key={name}
          icon={icon}
          label={name}
          ground="tint"
          onPress={() => void openLink(address)}
        />
      ))}
    </View>
  );
}

function Legal() {
  const words = useTexts(texts.SettingsContent);
  const pages = [
    [words.policy, 'policy'],
    [words.terms, 'termsOfUse'],
    [words.protectChildren, 'children-policy'],
  ] as const;
  return pages.map(([label, page]) => (
    <Touchable
      key={page}
      role="link"
      style={styles.link}
      onPress={() => void openLink(`${session.serverURL}/legal/${page}.html`)}
    >
      <Text color="quiet" center>
        {label}
      </Text>
    </Touchable>
  ));
}

function Leave() {
  const words = useTexts(texts.SettingsContent);
  return (
    <Touchable style={styles.link} onPress={() => openSheet('modalAccountDelete')}>
      <Text weight="semi" color="danger" center>
        {words.delete}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { ...column, paddingHorizontal: 12 },
  member: { ...inRow(16), paddingVertical: 16 },
  words: { flex: 1, gap: 4 },
  edit: { alignSelf: 'flex-start' },
  underlined: { textDecorationLine: 'underline' },
  elsewhere: { flexDirection: 'row', justifyContent: 'center', gap: 12, paddingTop: 12 },
  link: { minHeight: 44, justifyContent: 'center' },
});

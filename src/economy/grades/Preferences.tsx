import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '../../shared/ask/useRequest';
import { seenIn } from '../../shared/net/requests';
import type { Grade } from '../../shared/state/grades';
import { inRow } from '../../shared/ui/inRow';
import type { IconName } from '../../shared/ui/pictures/glyphs';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Switch } from '../../shared/ui/Switch';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { BadgesAdherant } from './texts';
import type { GradeStatus } from './useGradeStatus';
import { settingOf, Status } from './useGradeStatus';

type Setting = {
  [Name in keyof GradeStatus]: GradeStatus[Name] extends boolean ? Name : never;
}[keyof GradeStatus];

interface Preference {
  setting: Setting;
  /** By which the service knows it. */
  field: string;
  /** The service is told what is hidden, not what shows. */
  isTurned?: boolean;
  icon: IconName;
  title: 'ghostMode' | 'badgeVisible' | 'profileVisitNotif';
  text: 'ghostModeDesc' | 'badgeVisibility' | 'profileVisitNotifDesc';
}

const badges = {
  premium: { setting: 'isBadgePremiumVisible', field: 'setPremiumBadgeVisibility' },
  detective: { setting: 'isBadgeDetectiveVisible', field: 'setDetectiveBadgeVisibility' },
  vip: { setting: 'isBadgeVIPVisible', field: 'setVIPBadgeVisibility' },
} as const;

const preferencesOf = (grade: Grade): Preference[] => [
  {
    setting: 'isGhostEnabled',
    field: 'setGhostOption',
    icon: 'ghost',
    title: 'ghostMode',
    text: 'ghostModeDesc',
  },
  {
    ...badges[grade],
    isTurned: true,
    icon: 'medal',
    title: 'badgeVisible',
    text: 'badgeVisibility',
  },
  {
    setting: 'isNotifiedProfileVisit',
    field: 'setNotifReceiveProfilVisit',
    icon: 'bell-ring',
    title: 'profileVisitNotif',
    text: 'profileVisitNotifDesc',
  },
];

interface PreferencesProps {
  grade: Grade;
  status: GradeStatus;
  onChange: (change: (now: GradeStatus) => GradeStatus) => void;
}

/** What others see of a holder, and what a holder is told. */
export function Preferences({ grade, status, onChange }: PreferencesProps) {
  const texts = useTexts(BadgesAdherant);
  /** How each one shall stand in the end, while the service is being told. */
  const wanted = useRef(new Map<Setting, boolean>());
  const show = (setting: Setting, on: boolean) => onChange((now) => ({ ...now, [setting]: on }));
  const [send] = useRequest(({ setting, field, isTurned }: Preference, on: boolean) => ({
    ...settingOf({ [field]: Number(on !== Boolean(isTurned)) }),
    arrival: seenIn(
      { path: '/app/economy/gradeLoad.php', shape: Status, bare: true },
      (now) => now[setting] === on,
    ),
    now: () => show(setting, on),
  }));

  /** One change after the other: of two on their way, the first could arrive last. */
  async function turn(preference: Preference, on: boolean) {
    const { setting } = preference;
    const isRunning = wanted.current.has(setting);
    wanted.current.set(setting, on);
    if (isRunning) return show(setting, on);
    let stands = !on;
    for (let next = on; next !== stands; next = wanted.current.get(setting) ?? stands) {
      const reply = await send(preference, next);
      if (reply?.outcome !== 'done') break;
      stands = next;
    }
    wanted.current.delete(setting);
    show(setting, stands);
  }

  return (
    <>
      <Text size="heading" role="heading" style={styles.heading}>
        {texts.preferences}
      </Text>
      {preferencesOf(grade).map((preference) => (
        <View key={preference.title} style={styles.row}>
          <Icon name={preference.icon} size={24} color="white" />
          <View style={styles.words}>
            <Text size="name">{texts[preference.title]}</Text>
            <Text size="username" color="quiet">
              {texts[preference.text]}
            </Text>
          </View>
          <Switch
            on={status[preference.setting]}
            label={texts[preference.title]}
            onChange={(on) => void turn(preference, on)}
          />
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  heading: { paddingTop: 8, paddingHorizontal: 10 },
  row: {
    ...inRow(12),
    marginHorizontal: 10,
    padding: 14,
    borderRadius: 15,
    backgroundColor: 'rgba(0,0,0,.24)',
  },
  words: { flex: 1, gap: 2 },
});

import { StyleSheet, View } from 'react-native';
import { settings } from '../../platform/settings';
import { session } from '../../shared/net/session';
import type { ScreenProps } from '../../shared/open/names';
import { gradeIn, gradeNames, grades } from '../../shared/state/grades';
import { ownLook } from '../../shared/state/ownLook';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { memberMark } from '../../shared/ui/memberMark';
import { Photo } from '../../shared/ui/Photo';
import type { PictureName } from '../../shared/ui/pictures/pictures';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Switch } from '../../shared/ui/Switch';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { gradeLooks } from '../grades/looks';
import { wareURL } from '../WareCard';
import { Collection, EarnedBadges, UserBadges as Texts } from './texts';
import { useWear } from './useWear';
import { reservedWare, useWareSheet, Wardrobe } from './Wardrobe';

const special = ['verified', 'fondateur', 'admin', 'modo', 'mediator', 'miss', 'mister'] as const;
const years = ['newBadge', 'year1', 'year2', 'year3', 'year4', 'year5'] as const;

/** Every badge that there is, and the one that others see. */
export default function UserBadges({ navigation }: ScreenProps<'UserBadges'>) {
  const texts = useTexts(Texts);
  const { none } = useTexts(Collection);
  const wornNames = { ...texts, ...useTexts(EarnedBadges) };
  const colors = useColors();
  const me = useStore((state) => state.profileUpdate);
  const known = useStore((state) => state.mainReducer);
  const grade = useStore(gradeIn);
  const { show } = useWear('badge');
  const open = useWareSheet('badge');
  const { idUserSession: id } = session;
  const { userInfos, userStatus, userYear } = me;
  const isShown = userInfos.badge !== '-1';

  const mark = memberMark(ownLook(me), id, known);
  const wornGrade = grades.find((each) => gradeLooks[each].sign === mark);
  const wornName = wornGrade
    ? gradeNames[wornGrade]
    : mark &&
      mark !== 'badge' &&
      wornNames[mark.replace('badgeUsers/', '') as keyof typeof wornNames];
  const bought = known.badges.find((badge) => badge.id === userInfos.badge);
  const holds = {
    verified: known.verifiedUsers.includes(id),
    fondateur: settings.superAdminUsers.includes(id) || userStatus === 3,
    admin: userStatus === 2,
    modo: userStatus === 1,
    mediator: settings.mediatorUsers.includes(id),
    miss: userInfos.isMiss,
    mister: userInfos.isMister,
  };

  const earned = (picture: PictureName, name: string, isOwned: boolean, onPress?: () => void) => ({
    key: picture,
    name,
    drawing: <Picture name={picture} size={picture in holds ? 44 : 50} />,
    isOwned,
    isWorn: picture === mark,
    onPress: onPress ?? (() => showToast(name)),
  });

  /** That of the mediators is worn like one from the shop. */
  const openMediator = () =>
    open({
      id: reservedWare,
      name: texts.mediator,
      icon: 'mediator.png',
      rarity: 0,
      last_time_seen: '',
    });

  return (
    <Wardrobe
      kind="badge"
      desc={texts.desc}
      shop={texts.shop}
      top={
        <View style={[styles.band, { backgroundColor: colors.borderColor }]}>
          <Text aria-hidden size="message" weight="medium">
            {texts.showBadge}
          </Text>
          <Switch on={isShown} label={texts.showBadge} onChange={show} />
        </View>
      }
      worn={{
        label: texts.currentBadge,
        name: bought?.name ?? (wornName || none),
        drawing: bought ? (
          <Photo source={wareURL('badge', bought.icon)} style={styles.picture} />
        ) : mark && mark !== 'badge' ? (
          <Picture name={mark} size={70} />
        ) : (
          <Picture name="badge" size={70} style={styles.none} />
        ),
        right: wornGrade && (
          <Button
            small
            kind="second"
            label={texts.manageBadge}
            onPress={() => navigation.navigate('BadgesAdherant')}
          />
        ),
      }}
      shelves={[
        {
          title: texts.special,
          isNarrow: true,
          pieces: special.map((name) =>
            earned(name, texts[name], holds[name], name === 'mediator' ? openMediator : undefined),
          ),
        },
        {
          title: texts.olders,
          pieces: years.map((name, year) =>
            earned(`badgeUsers/${name}`, texts[name], year <= userYear),
          ),
        },
        {
          title: 'Grades',
          pieces: grades.map((name) =>
            earned(gradeLooks[name].sign, gradeNames[name], name === grade, () =>
              navigation.navigate('Badges', { goTo: name }),
            ),
          ),
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    paddingHorizontal: 16,
  },
  picture: { width: 70, height: 70, borderRadius: 35 },
  none: { opacity: 0.4 },
});

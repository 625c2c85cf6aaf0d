import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Loaded } from '../../shared/ask/Loaded';
import type { ScreenProps } from '../../shared/open/names';
import { openSheet } from '../../shared/open/openSheet';
import { gradeNames, highestGrade } from '../../shared/state/grades';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Spinner } from '../../shared/ui/Spinner';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import { Festive } from '../Festive';
import { GradeCard } from './GradeCard';
import { gradeLooks } from './looks';
import { Preferences } from './Preferences';
import { Badges, BadgesAdherant as Texts } from './texts';
import type { GradeStatus } from './useGradeStatus';
import { endOf, useGradeStatus } from './useGradeStatus';

/** What the holder of a grade can see and set. */
export default function BadgesAdherant({ route, navigation }: ScreenProps<'BadgesAdherant'>) {
  const texts = useTexts(Texts);
  const { expireOn } = useTexts(Badges);
  const { bottom } = useSafeAreaInsets();
  const status = useGradeStatus((data) => {
    if (!highestGrade(data)) {
      showToast(texts.dontOwnRanks);
      navigation.replace('Badges');
    } else if (route.params?.open) {
      // Once: it is asked for again whenever the member comes back.
      navigation.replaceParams(undefined);
      if (!data.colorWonVIP) showColors(data);
    }
  });
  const grade = status.data && highestGrade(status.data);

  return (
    <Festive colors={gradeLooks[grade ?? 'premium'].colors}>
      <Loaded of={status} skeleton={<Spinner size={44} color="white" />}>
        {(data) =>
          grade && (
            <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}>
              <GradeCard
                grade={grade}
                title={gradeNames[grade]}
                text={`${expireOn} ${endOf(data)[grade]}`}
              />
              <Touchable onPress={() => navigation.navigate('Badges', { goTo: grade })}>
                <Text weight="semi" center style={styles.link}>
                  {texts.seeAdvantages}
                </Text>
              </Touchable>
              <View style={styles.tiles}>
                <Squeeze
                  onPress={() => navigation.navigate('PremiumProfileVisit')}
                  style={styles.tile}
                >
                  <Icon name="account-eye" size={44} color="white" />
                  <Text size="name" center>
                    {texts.profileVisit}
                  </Text>
                </Squeeze>
                <Squeeze onPress={() => showColors(data)} style={styles.tile}>
                  <Icon name="palette" size={44} color="white" />
                  <Text size="name" center>
                    {texts.profileColor}
                  </Text>
                </Squeeze>
              </View>
              <Preferences grade={grade} status={data} onChange={status.change} />
              {grade === 'vip' && (
                <>
                  <Text size="heading" role="heading" style={styles.heading}>
                    {texts.function}
                  </Text>
                  <Squeeze
                    onPress={() => navigation.navigate('DidoRizireConvert')}
                    style={styles.convert}
                  >
                    <Picture name="chestIcons/gigs" size={24} />
                    <Text size="name" style={styles.words}>
                      {texts.convertDidorizire}
                    </Text>
                    <Icon name="chevron-right" size={24} color="white" />
                  </Squeeze>
                </>
              )}
            </ScrollView>
          )
        }
      </Loaded>
    </Festive>
  );
}

/** While the badge of the grade that counts is hidden, none of them can be chosen. */
function showColors(status: GradeStatus): void {
  const isBadgeVisible = {
    vip: status.isBadgeVIPVisible,
    detective: status.isBadgeDetectiveVisible,
    premium: status.isBadgePremiumVisible,
  }[highestGrade(status) ?? 'premium'];
  openSheet('modalProfileColors', { isBadgeVisible });
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingHorizontal: 6 },
  link: { paddingVertical: 12 },
  tiles: { flexDirection: 'row', gap: 12, paddingHorizontal: 10 },
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 112,
    padding: 10,
    borderRadius: 15,
    backgroundColor: 'rgba(0,0,0,.24)',
  },
  heading: { paddingTop: 8, paddingHorizontal: 10 },
  convert: {
    ...inRow(12),
    minHeight: 56,
    marginHorizontal: 10,
    paddingHorizontal: 14,
    borderRadius: 15,
    backgroundColor: 'rgba(0,0,0,.24)',
  },
  words: { flex: 1 },
});

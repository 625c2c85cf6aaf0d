import type { ReactNode } from 'react';
import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useNavigation } from '../shared/open/navigation';
import { useHeader } from '../shared/stack/useHeader';
import { BlurredCover } from '../shared/ui/BlurredCover';
import { column } from '../shared/ui/column';
import { headerHeight } from '../shared/ui/headerHeight';
import { Text } from '../shared/ui/Text';
import { useColors } from '../shared/ui/theme';
import { GroupName } from './GroupName';
import { GroupPicture, iconURL } from './GroupPicture';
import type { GroupInfo } from './records';
import { ScoreBadge } from './ScoreBadge';

interface CoverPageProps {
  group: GroupInfo;
  /** Shows the group's badge at its picture. */
  badge?: boolean;
  /** Buttons opposite the way back, in the colour of the ground that they stand on. */
  right?: (ink: string) => ReactNode;
  /** Room at the end of the page for what lies over it. */
  room?: number;
  children: ReactNode;
}

/**
 * A group's cover over a panel that begins on it. Both scroll as one; once the cover is gone, the header
 * has the page's own ground.
 */
export function CoverPage({ group, badge, right, room = 24, children }: CoverPageProps) {
  const colors = useColors();
  const { top, bottom } = useSafeAreaInsets();
  const [isPast, setPast] = useState(false);
  const ink = isPast ? colors.secondTextColor : 'white';
  useHeader({
    title: isPast ? <GroupName group={group} /> : <View />,
    tint: ink,
    ground: isPast ? colors.backgroundColor : 'transparent',
    right: right?.(ink),
  });
  // Where the group has gone, the way back stands on the page's own ground.
  const navigation = useNavigation();
  const uncover = useEffectEvent(() =>
    navigation.setOptions({ headerTintColor: colors.secondTextColor }),
  );
  useLayoutEffect(() => () => uncover(), []);

  return (
    <ScrollView
      scrollEventThrottle={32}
      onScroll={({ nativeEvent }) => setPast(nativeEvent.contentOffset.y > 170)}
      contentContainerStyle={styles.page}
    >
      <View style={[styles.cover, { paddingTop: top + (badge ? 36 : 8) }]}>
        <BlurredCover source={iconURL(group.icon)} />
        <View>
          <GroupPicture icon={group.icon} size={120} style={styles.icon} />
          {badge && (
            <View style={styles.badge}>
              <ScoreBadge score={group.score} />
            </View>
          )}
        </View>
        <Text size="screen" role="heading" center numberOfLines={2} style={styles.title}>
          {group.title}
        </Text>
        {/* All of it, unless somebody has filled it with line breaks. */}
        <Text center numberOfLines={12} style={styles.description}>
          {group.description}
        </Text>
      </View>
      <View
        style={[
          styles.panel,
          { backgroundColor: colors.backgroundColor, paddingBottom: bottom + room },
        ]}
      >
        <View style={column}>{children}</View>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  // The panel begins on it.
  cover: { alignItems: 'center', paddingHorizontal: headerHeight, paddingBottom: 44 },
  icon: { borderWidth: 3, borderColor: 'white' },
  badge: { position: 'absolute', right: -22, bottom: -10 },
  title: { marginTop: 12, color: 'white' },
  description: { marginTop: 4, color: 'white' },
  panel: {
    flexGrow: 1,
    marginTop: -20,
    paddingTop: 10,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
});

import { StyleSheet, View } from 'react-native';
import { Moving } from '../../../shared/ui/Moving';
import { Text } from '../../../shared/ui/Text';
import { useColors } from '../../../shared/ui/theme';
import { Touchable } from '../../../shared/ui/Touchable';
import { useTexts } from '../../../shared/words/texts';
import { Home } from '../texts';
import { tabsHeight } from './measures';

interface FeedTabsProps {
  page: number;
  onPage: (page: number) => void;
}

export function FeedTabs({ page, onPage }: FeedTabsProps) {
  const { borderColor, mainTextColor, secondTextColor } = useColors();
  const texts = useTexts(Home);
  return (
    <View role="tablist" style={[styles.tabs, { borderBottomColor: borderColor }]}>
      {[texts.forYou, texts.recents].map((title, place) => {
        const active = place === page;
        return (
          <Touchable
            key={title}
            role="tab"
            aria-selected={active}
            accessibilityLabel={title}
            onPress={() => onPage(place)}
            style={styles.tab}
          >
            <Text
              size="username"
              weight="bold"
              style={[
                styles.title,
                { color: active ? mainTextColor : secondTextColor, opacity: active ? 1 : 0.6 },
              ]}
            >
              {title.toUpperCase()}
            </Text>
            <Moving
              over={150}
              pace="springy"
              style={[
                styles.line,
                { backgroundColor: mainTextColor, transform: [{ scaleX: active ? 1 : 0 }] },
              ]}
            />
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', height: tabsHeight, borderBottomWidth: 1 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { letterSpacing: 0.5 },
  line: {
    position: 'absolute',
    bottom: 0,
    width: 56,
    height: 3,
    borderTopLeftRadius: 3,
    borderTopRightRadius: 3,
  },
});

import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { disc } from '../../shared/ui/disc';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { formFor, grouped } from '../../shared/words/counts';
import { useLanguage } from '../../shared/words/texts';
import { looks } from './looks';
import type { Category } from './records';

interface PanelProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Words and pictures of the contest never stand on the bright ground itself. */
export function Panel({ children, style }: PanelProps) {
  return <View style={[styles.panel, style]}>{children}</View>;
}

interface SideProps {
  category: Category;
  /** So many votes have been given. */
  votes?: number;
  /** At the end of the title. */
  note?: ReactNode;
  children: ReactNode;
}

/** One of the two elections; both are equally high. */
export function Side({ category, votes, note, children }: SideProps) {
  const language = useLanguage();
  const { name, icon, fill, ink } = looks[category];
  return (
    <Panel style={styles.side}>
      <View style={styles.title}>
        <View style={[styles.disc, { backgroundColor: fill }]}>
          <Icon name={icon} size={20} color={ink} />
        </View>
        <Text size="dialog" role="heading">
          {name}
        </Text>
        {votes !== undefined && (
          <Text size="rowNote" weight="medium" color="quiet">
            {`• ${grouped(votes, language)} ${formFor(votes, 'vote|votes', language)}`}
          </Text>
        )}
        <View style={styles.note}>{note}</View>
      </View>
      {children}
    </Panel>
  );
}

const styles = StyleSheet.create({
  panel: {
    marginHorizontal: 10,
    padding: 12,
    borderRadius: 20,
    backgroundColor: 'rgba(40,16,78,.7)',
    boxShadow: 'inset 0px 0px 0px 1px rgba(255,255,255,.08)',
  },
  side: { flex: 1, minHeight: 270, paddingTop: 6 },
  title: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 9,
    minHeight: 42,
    paddingBottom: 4,
  },
  disc: disc(32),
  // Where it has no room beside the title it stands below: not if it could shrink.
  note: { flexGrow: 1, maxWidth: '100%', alignItems: 'flex-end' },
});

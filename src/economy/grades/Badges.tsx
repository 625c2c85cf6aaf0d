import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../shared/open/names';
import { gradeNames, grades } from '../../shared/state/grades';
import { Failed } from '../../shared/ui/Failed';
import { Pager } from '../../shared/ui/Pager';
import { PageTabs } from '../../shared/ui/PageTabs';
import { GradePage } from './GradePage';
import { gradeLooks } from './looks';
import { useGradeStatus } from './useGradeStatus';

const tabs = grades.map((grade) => ({
  title: gradeNames[grade],
  color: gradeLooks[grade].ink,
}));

/** The three grades, what they give, and how to get one. */
export default function Badges({ route }: ScreenProps<'Badges'>) {
  const status = useGradeStatus();
  const [page, setPage] = useState(() =>
    Math.max(0, grades.indexOf(route.params?.goTo ?? 'premium')),
  );

  return (
    <View style={styles.page}>
      <PageTabs tabs={tabs} page={page} onChange={setPage} />
      {status.status === 'failed' ? (
        <Failed error={status.error} onRetry={status.refresh} />
      ) : (
        <Pager page={page} onChange={setPage}>
          {grades.map((grade) => (
            <GradePage key={grade} grade={grade} status={status.data} />
          ))}
        </Pager>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

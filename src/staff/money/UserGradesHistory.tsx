import { StyleSheet, View } from 'react-native';
import { flag, id, record, text } from '../../shared/net/shapes';
import type { ScreenProps } from '../../shared/open/names';
import { useHeader } from '../../shared/stack/useHeader';
import { inRow } from '../../shared/ui/inRow';
import { Picture } from '../../shared/ui/pictures/Picture';
import { FactText } from '../shared/CaseRow';
import { Entry } from '../shared/Entry';
import { StaffList } from '../shared/StaffList';

const Period = record({
  id,
  grade_type: text,
  status: flag,
  startedAt: text,
  finishedAt: text,
  duration: text,
  obtain_info: text,
});

const grades = {
  premium: { name: 'Premium', picture: 'premium' },
  detective: { name: 'Detective', picture: 'detectiveBadge' },
  vip: { name: 'VIP', picture: 'vip' },
} as const;

/** Which grades a member has held, and how they came by them. */
export default function UserGradesHistory({ route }: ScreenProps<'UserGradesHistory'>) {
  const { idUser, pseudoUser } = route.params;
  useHeader({ title: `Historique de grades de ${pseudoUser}` });
  return (
    <StaffList
      path="/app/admin/economy/userGrades.php"
      fields={{ type: 'showHistoryUser', choosedUser: idUser }}
      rows={[
        { title: 'Tout', rows: 'dataHistory' },
        ...Object.entries(grades).map(([grade, { name: title }]) => ({
          title,
          rows: 'dataHistory',
          only: (period: { grade_type: string }) => period.grade_type === grade,
        })),
      ]}
      row={Period}
      empty={`Aucun grade obtenus par ${pseudoUser} pour le moment...`}
    >
      {({ grade_type: type, status, startedAt, finishedAt, duration, obtain_info: how }) => {
        const grade = Object.hasOwn(grades, type) ? grades[type as keyof typeof grades] : null;
        return (
          <Entry>
            <View style={styles.line}>
              {grade && <Picture name={grade.picture} size={20} />}
              <FactText text="" strong={grade?.name ?? type} tone="plain" />
              {status ? (
                <FactText text="" strong="En cours" tone="green" />
              ) : (
                <FactText text="" strong="Expiré" tone="orange" />
              )}
            </View>
            <FactText text={`${startedAt} → ${finishedAt} (${duration})`} />
            <FactText text="Obtention : " strong={how} tone="plain" />
          </Entry>
        );
      }}
    </StaffList>
  );
}

const styles = StyleSheet.create({ line: inRow(8) });

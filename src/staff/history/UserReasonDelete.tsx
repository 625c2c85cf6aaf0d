import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { flag, id, list, number, record, text } from '../../shared/net/shapes';
import { CheckRow } from '../../shared/ui/CheckRow';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';

const Leaver = record({
  id,
  profile_img: text,
  nom: text,
  pseudo: text,
  review: text,
  date: text,
  seen: flag,
});
const Tally = record({ tabReasonsMultiple: list(record({ reason: text, number })) });

/** Why members have deleted their account. */
export default function UserReasonDelete() {
  const { borderColor } = useColors();
  const [onlyCustom, setOnlyCustom] = useState(false);
  return (
    <View style={styles.page}>
      <View style={styles.filter}>
        <CheckRow
          label="Raisons personnalisées uniquement"
          checked={onlyCustom}
          onChange={setOnlyCustom}
        />
      </View>
      <StaffList
        path="/app/admin/users/userReasonDelete.php"
        fields={{ onlyCustom: Number(onlyCustom) }}
        filter={Number(onlyCustom)}
        rows="dataUsers"
        row={Leaver}
        empty="Aucune raison de suppression de comptes non vues"
        more={Tally}
        head={({ tabReasonsMultiple }) => (
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.tally}
          >
            {tabReasonsMultiple.map(({ reason, number: count }) => (
              <View key={reason} style={[styles.reason, { backgroundColor: borderColor }]}>
                <Text weight="semi">{`${reason} : ${count}`}</Text>
              </View>
            ))}
          </ScrollView>
        )}
      >
        {({ id: idUser, nom, pseudo, profile_img: picture, review, date, seen }) => (
          <CaseRow
            account={idUser}
            picture={picture}
            name={nom}
            pseudo={pseudo}
            note={{ text: date, strong: seen ? undefined : ' · nouveau' }}
            facts={[{ text: review, tone: 'plain' }]}
          />
        )}
      </StaffList>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  filter: { paddingHorizontal: 12 },
  tally: { gap: 8, paddingVertical: 8, paddingHorizontal: 16 },
  reason: { height: 50, justifyContent: 'center', paddingHorizontal: 14, borderRadius: 15 },
});

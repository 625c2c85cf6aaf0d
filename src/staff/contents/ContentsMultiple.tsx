import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { number, record, text, textOrNull } from '../../shared/net/shapes';
import type { ScreenProps } from '../../shared/open/names';
import { useHeader } from '../../shared/stack/useHeader';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Text } from '../../shared/ui/Text';
import { contentKey, StaffContent } from '../shared/content';
import { ContentCard } from '../shared/ContentCard';
import { StaffList } from '../shared/StaffList';

const path = '/app/admin/contents/contents.php';

/** A list of contents, by what it was opened with. */
export default function ContentsMultiple({ route }: ScreenProps<'ContentsMultiple'>) {
  const { title = 'Contenus', typeContent, parentContent: parent, ...asked } = route.params;
  const [left, setLeft] = useState(0);
  useHeader({ title: left > 0 ? `${title} (${left})` : title });
  if (typeContent === 'lives') return <Lives />;

  const fields = parent
    ? { getUnderContents: 1, typeContent, idContent: asked.idContent }
    : asked.getUserContent
      ? { loadContentsProfileType: 1, typeContent, idUser: asked.idUser }
      : { typeContentShowed: typeContent };
  return (
    <StaffList
      path={path}
      fields={fields}
      rows="dataContents"
      row={StaffContent}
      keyOf={contentKey}
      empty="Rien à voir ici"
      more={record({ dataContentRemain: number })}
      onLoaded={({ dataContentRemain }) => setLeft(dataContentRemain)}
      onSettled={() => setLeft((now) => now - 1)}
      head={() =>
        parent && (
          <View>
            <Text size="heading" style={styles.heading}>
              Contenu parent
            </Text>
            <ContentCard item={parent} />
            <Text size="heading" style={styles.heading}>
              Contenus enfant
            </Text>
          </View>
        )
      }
    >
      {(content, decide) => <ContentCard item={content} decide={decide} />}
    </StaffList>
  );
}

const Live = record({
  profile_img: text,
  pseudoUser: text,
  subject: text,
  date: text,
  duration: textOrNull,
});

function Lives() {
  return (
    <StaffList
      path={path}
      fields={{ typeContentShowed: 'lives' }}
      rows="dataContents"
      row={Live}
      keyOf={({ pseudoUser, subject, date }) => `${pseudoUser} ${date} ${subject}`}
      empty="Aucun live pour le moment"
    >
      {({ profile_img: picture, pseudoUser, subject, date, duration }) => (
        <View style={styles.live}>
          <Face picture={picture} size={35} />
          <View style={styles.fill}>
            <Text size="name" color="white">
              {pseudoUser}
            </Text>
            <Text color="white">{subject}</Text>
          </View>
          <View style={styles.end}>
            <Text size="username" color="white">
              {date}
            </Text>
            <Text size="username" weight="bold" color="white">
              {duration === null ? 'En cours' : `Durée : ${duration}`}
            </Text>
          </View>
        </View>
      )}
    </StaffList>
  );
}

const styles = StyleSheet.create({
  heading: { paddingTop: 12, paddingHorizontal: 16 },
  live: {
    ...inRow(10),
    marginTop: 8,
    marginHorizontal: 16,
    padding: 12,
    borderRadius: 15,
    backgroundColor: 'rgb(191,20,58)',
  },
  fill: { flex: 1 },
  end: { alignItems: 'flex-end' },
});

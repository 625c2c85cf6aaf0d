/*
 * Loads and shows the details of one conversation as a paged list with a header. The first answer
 * brings both the member's details and the first media; later ones add media only. The details are
 * copied into local state so that Head can change them, while the media stay with the list and are
 * cut into rows of three just for drawing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '../../shared/lists/PagedList';
import type { PageAsked } from '../../shared/lists/usePagedList';
import { usePagedList } from '../../shared/lists/usePagedList';
import { inRows } from '../../shared/lists/wholeList';
import type { ScreenProps } from '../../shared/open/names';
import { Bone, Skeleton } from '../../shared/ui/Skeleton';
import { Head } from './Head';
import { MediaRow } from './MediaRow';
import type { Infos, SharedMedia } from './records';
import { Loaded } from './records';

/** About a conversation: with whom it is, what can be done with it, and what was shown in it. */
export default function MessagesInfos({ route }: ScreenProps<'MessagesInfos'>) {
  const { idElseUser } = route.params;
  // Stays null until a first page has been read, and the header is left out as long as it is.
  const [infos, setInfos] = useState<Infos | null>(null);
  const medias = usePagedList({
    step: 50,
    // The first request names only the member. Later ones add the offset and ask for more
    // contents.
    page: ({ first, offset }: PageAsked<SharedMedia>) => ({
      path: '/app/social/messages/conversationInfos.php',
      fields: { idElseUser, ...(!first && { limitNbContents: offset, getMoreContents: 1 }) },
      shape: Loaded,
    }),
    // Later pages must not set the details again: that would overwrite what Head has changed
    // since.
    rows({ infos: loaded }, first) {
      if (first) setInfos(loaded);
      return loaded.medias;
    },
  });

  if (medias.status === 'loading') return <Coming />;
  // Seven media become rows of 3, 3 and 1. The heading depends on the uncut list.
  return (
    <PagedList
      list={{ ...medias, rows: inRows(medias.rows, 3) }}
      header={
        infos && (
          <Head
            id={idElseUser}
            infos={infos}
            hasMedias={medias.rows.length > 0}
            onChange={(changes) => setInfos((now) => now && { ...now, ...changes })}
          />
        )
      }
      empty={<View />}
    >
      {(row) => <MediaRow medias={row} />}
    </PagedList>
  );
}

/**
 * Stands in for the picture, the count and the four rows of Head while the first page loads.
 */
function Coming() {
  return (
    <Skeleton style={styles.coming}>
      <Bone width={90} height={90} />
      <Bone width={130} height={28} style={styles.name} />
      {[1, 2, 3, 4].map((row) => (
        <Bone key={row} width="80%" height={40} />
      ))}
    </Skeleton>
  );
}

const styles = StyleSheet.create({
  coming: { alignItems: 'center', gap: 16 },
  name: { marginBottom: 44 },
});

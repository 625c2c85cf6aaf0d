import { ScrollView } from '../../shared/ui/Scroll';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { list, record } from '../../shared/net/shapes';
import type { ScreenProps } from '../../shared/open/names';
import { StateView } from '../../shared/ui/StateView';
import { StaffContent } from '../shared/content';
import { ContentCard } from '../shared/ContentCard';
import { DoneBar } from '../shared/DoneBar';

/** One content, found by its kind and id. */
export default function ContentsFullscreen({ route }: ScreenProps<'ContentsFullscreen'>) {
  const { idContent, typeContent } = route.params;
  const loaded = useLoaded({
    path: '/app/admin/contents/contents.php',
    fields: { searchContents: idContent, typeContent, oneContent: typeContent },
    bare: true,
    shape: record({ dataSearchedContents: list(StaffContent) }),
  });
  return (
    <Loaded of={loaded}>
      {({ dataSearchedContents: [content] }) =>
        content ? (
          <>
            <ScrollView>
              <ContentCard item={content} />
            </ScrollView>
            <DoneBar />
          </>
        ) : (
          <StateView title="Contenu introuvable..." />
        )
      }
    </Loaded>
  );
}

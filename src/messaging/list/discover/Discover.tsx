/*
 * Shows suggested people as a paged list of cards, two to a row. Each answer is checked against
 * Page and its people are added to a flat list, which is paired only for drawing. That flat list
 * also serves the next request, which names everyone already shown.
 */
import { StyleSheet, View } from 'react-native';
import type { Read } from '../../../shared/net/shapes';
import { flag, id, list, nameText, number, record, text } from '../../../shared/net/shapes';
import { PagedList } from '../../../shared/lists/PagedList';
import type { PageAsked } from '../../../shared/lists/usePagedList';
import { usePagedList } from '../../../shared/lists/usePagedList';
import { inRows } from '../../../shared/lists/wholeList';
import { Bone, Skeleton } from '../../../shared/ui/Skeleton';
import { useTexts } from '../../../shared/words/texts';
import { Messages } from '../texts';
import { cardHeight, PersonCard } from './PersonCard';

const Person = record({
  id,
  pseudo: text,
  nom: nameText,
  profile_img: text,
  age: number,
  userStatusShow: flag,
  userStatus: text,
});
/**
 * PersonCard imports this type while this module imports PersonCard. The import there is type-only
 * and vanishes when compiled, so the two don't depend on each other in a circle at run time.
 */
export type Person = Read<typeof Person>;

const Page = record({ dataUsersDiscover: list(Person) });

/** People whom the member might write to, two by two. */
export function Discover() {
  const texts = useTexts(Messages);
  const people = usePagedList({
    // There is no offset here: the ids on screen tell the service where the list stands. On the
    // first page nothing counts as shown, so the field is undefined.
    page: ({ first, shown }: PageAsked<Person>) => ({
      path: '/app/social/messages/MessagesShow.php',
      fields: {
        getDiscoverUsers: '',
        indexAlreadyLoaded: first ? undefined : shown.map((person) => person.id),
      },
      shape: Page,
    }),
    rows: (page) => page.dataUsersDiscover,
  });

  // Five people make pairs of 2, 2 and 1. The empty half beside a lone card keeps it from
  // stretching over the whole row. The skeleton uses the cards' own height, so nothing jumps when
  // they arrive.
  return (
    <PagedList
      list={{ ...people, rows: inRows(people.rows, 2) }}
      threshold={0.5}
      lead={10}
      skeleton={
        <Skeleton style={styles.row}>
          <Bone height={cardHeight} radius={7} style={styles.half} />
          <Bone height={cardHeight} radius={7} style={styles.half} />
        </Skeleton>
      }
      empty={{ icon: 'account-search', title: texts.noUsers, text: texts.noUsersDesc }}
    >
      {(pair) => (
        <View style={styles.row}>
          {pair.map((person) => (
            <PersonCard key={person.id} person={person} />
          ))}
          {pair.length === 1 && <View style={styles.half} />}
        </View>
      )}
    </PagedList>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, paddingHorizontal: 16, paddingBottom: 10 },
  half: { flex: 1 },
});

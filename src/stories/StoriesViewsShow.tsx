/*
 * Asks the server whether the member may see who viewed a story, and shows either the list or a
 * locked panel accordingly. The viewers themselves arrive through the route's params, so the
 * request settles access and nothing else. Paying on the locked panel runs a trade; once it is
 * done, the loaded answer is changed in place and the same render function moves on to the list.
 */
import { StyleSheet, View } from 'react-native';
import { FlatList } from '../shared/ui/FlatList';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '../shared/open/names';
import { pushScreen } from '../shared/open/navigation';
import { trade } from '../shared/ask/trade';
import { useRequest } from '../shared/ask/useRequest';
import { useLoaded } from '../shared/ask/useLoaded';
import { Loaded } from '../shared/ask/Loaded';
import { seenIn } from '../shared/net/requests';
import { flag, record } from '../shared/net/shapes';
import { useTogether } from '../shared/state/apart';
import { Face } from '../shared/ui/Face';
import { inRow } from '../shared/ui/inRow';
import { Text } from '../shared/ui/Text';
import { textShadow } from '../shared/ui/textShadow';
import { showToast } from '../shared/ui/Toast';
import { TouchHighlight } from '../shared/ui/Touchable';
import { OnColor } from '../shared/ui/OnColor';
import { useBars } from '../shared/ui/useBars';
import { useTexts } from '../shared/words/texts';
import type { Viewer } from './records';
import { StoriesViewShow } from './texts';
import { ViewsLocked } from './ViewsLocked';

const path = '/app/contents/stories/storiesActions.php';
/**
 * One constant feeds both the trade and the locked panel, so the amount shown is the amount asked
 * for.
 */
const price = 700;
const Access = record({ canShowViews: flag });

/** Who has seen a story of the member's own, for those whose grade shows it, or who pay. */
export default function StoriesViewsShow({ route, navigation }: ScreenProps<'StoriesViewsShow'>) {
  const { idStory } = route.params;
  const viewers = useTogether(route.params.viewers);
  const texts = useTexts(StoriesViewShow);
  const { top } = useSafeAreaInsets();
  useBars('black');
  // Used twice: to load the access, and again by the trade below, whose arrival test reads
  // canShowViews from this same request. Its fields and shape must keep serving both.
  const form = { path, fields: { type: 'canShowStorieViews', idStory }, shape: Access };
  const access = useLoaded(form);

  const [reveal, isRevealing] = useRequest(() =>
    trade({
      path,
      price,
      fields: { type: 'buyStoryView', idStory },
      arrival: seenIn(form, ({ canShowViews }) => canShowViews),
      onDone() {
        showToast(texts.revealed);
        // The former answer is ignored and replaced, which turns the locked panel into the list.
        // Nothing has to be fetched for it, since the viewers are already held here.
        access.change(() => ({ canShowViews: true }));
      },
    }),
  );

  return (
    <View style={[styles.screen, { paddingTop: top + 52 }]}>
      <OnColor>
        <Loaded of={access}>
          {({ canShowViews }) =>
            canShowViews ? (
              <FlatList
                data={viewers}
                keyExtractor={({ id }) => id}
                renderItem={({ item }) => <Row {...item} />}
                contentContainerStyle={styles.list}
                ListEmptyComponent={
                  <Text size="heading" center style={[styles.white, styles.middle]}>
                    {texts.noViews}
                  </Text>
                }
              />
            ) : (
              <ViewsLocked
                count={viewers.length}
                price={price}
                isRevealing={isRevealing}
                onReveal={() => void reveal()}
                onGrades={() => navigation.replace('Badges', { goTo: 'detective' })}
                onClose={navigation.goBack}
              />
            )
          }
        </Loaded>
      </OnColor>
    </View>
  );
}

/**
 * The name may shrink and is cut to one line, so a long one stays inside the fixed row height of
 * 66.
 */
function Row({ id, pseudo, profile_img }: Viewer) {
  return (
    <TouchHighlight onPress={() => pushScreen('Profile', { id })} style={styles.row}>
      <Face picture={profile_img} size={50} />
      <Text size="message" weight="semi" numberOfLines={1} style={styles.white}>
        {pseudo}
      </Text>
    </TouchHighlight>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'rgba(0,0,0,.8)' },
  middle: { marginVertical: 'auto', paddingHorizontal: 32 },
  list: { flexGrow: 1, paddingBottom: 32 },
  row: { ...inRow(12), height: 66, paddingHorizontal: 16 },
  white: { flexShrink: 1, color: 'white', ...textShadow(0, 1, 3, 'black') },
});

/*
 * Shows one kind of news for a number of seconds and then tells its owner through onEnd, which has
 * to take it away. Title, colour, duration and the places it leads to come from the news table,
 * under the kind that is passing. Each glance becomes a GlanceCard, which may hold facts, a link
 * to earlier reports, pictures and a quoted content. Alerts cover their parent; other news takes
 * its place in the layout.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useNavigation } from '../../shared/open/navigation';
import { useStore } from '../../shared/state/store';
import { Face } from '../../shared/ui/Face';
import { Ground } from '../../shared/ui/Light';
import { Motion } from '../../shared/ui/Motion';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { FactText } from '../shared/CaseRow';
import { ContentQuote } from '../shared/ContentQuote';
import { Media } from '../shared/Media';
import type { Glance } from './news';
import { news } from './news';
import type { Passing } from './useNews';

interface PassingNewsProps {
  passing: Passing;
  onEnd: () => void;
}

/** Passes over the figures, or over the whole wall, and leads to where it is treated. */
export function PassingNews({ passing: { kind, glances }, onEnd }: PassingNewsProps) {
  const { title, color, isAlert, seconds, open, openFace } = news[kind];
  const navigation = useNavigation();
  // A single glance gets the full width, while two or more scroll sideways as cards of at most
  // 290. An alert has the height to stack them, so it is wide whatever their number.
  const isWide = isAlert || glances.length === 1;
  // The title is worked out from the statistics at each render, so its figures stay current while
  // the news is up.
  const stats = useStore((state) => state.adminReducer.stats);
  // Panel passes a new onEnd at every render. As a dependency of the effect it would restart the
  // wait each time, and on a wall that redraws often the news might not end; this way the timer
  // calls the latest one without depending on it.
  const end = useEffectEvent(onEnd);
  // The wait starts when the news appears: 8 seconds make 8000 ms. Glances that join later don't
  // prolong it, and unmounting clears it, so onEnd isn't called for news that is already gone.
  useEffect(() => {
    const wait = setTimeout(() => end(), seconds * 1000);
    return () => clearTimeout(wait);
  }, [seconds]);

  return (
    <Motion
      motion="rise"
      role="alert"
      style={[isAlert ? styles.alert : styles.passing, { backgroundColor: color }]}
    >
      <Text size="dialog" center style={styles.title}>
        {title(stats)}
      </Text>
      <ScrollView
        horizontal={!isWide}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.glances}
      >
        {glances.map((glance) => (
          <GlanceCard
            key={glance.id}
            glance={glance}
            isWide={isWide}
            onPress={() => open(navigation, glance)}
            onPressFace={openFace && (() => openFace(navigation, glance))}
          />
        ))}
      </ScrollView>
    </Motion>
  );
}

interface GlanceCardProps {
  glance: Glance;
  isWide: boolean;
  onPress: () => void;
  /**
   * Given only where the kind of news has an openFace; otherwise the face has no touch target of
   * its own.
   */
  onPressFace?: () => void;
}

function GlanceCard({ glance, isWide, onPress, onPressFace }: GlanceCardProps) {
  // medias falls back to an empty list so that it can be mapped. An entry of facts may be false
  // and is then skipped; the key joins text and strong, so facts with the same text can stand
  // together if their values differ.
  const { picture, name, facts, content, medias = [], history } = glance;
  // Needed for the link to earlier reports alone, which replaces the current screen; the other
  // touches are handlers from PassingNews.
  const navigation = useNavigation();
  // Made once, as both branches below draw the same face, inside a touch target or bare.
  const face = <Face picture={picture} size={40} />;
  return (
    <Ground label={name} onPress={onPress} style={[styles.card, isWide && styles.wide]}>
      {onPressFace ? (
        <Touchable accessibilityLabel={`Compte de ${name}`} hitSlop={10} onPress={onPressFace}>
          {face}
        </Touchable>
      ) : (
        face
      )}
      <View style={styles.words}>
        <Text weight="bold" numberOfLines={1} color="white">
          {name}
        </Text>
        {facts.map((fact) => fact && <FactText key={fact.text + String(fact.strong)} {...fact} />)}
        {history && (
          <Touchable
            hitSlop={10}
            onPress={() => navigation.replace('ReportsHistory', { idUser: history.account })}
          >
            <FactText text="" strong={`${history.count} anciens signalements`} tone="danger" />
          </Touchable>
        )}
        {medias.map(([folder, file, caption]) => (
          <Media
            key={file}
            folder={folder}
            file={file}
            label={`Photo : ${name}`}
            caption={caption}
            style={styles.content}
          />
        ))}
        {content && <ContentQuote item={content} style={styles.content} />}
      </View>
    </Ground>
  );
}

/**
 * alert is placed absolutely with no inset, so it covers its parent without moving what lies
 * beneath. wide lifts the 290 limit of card because it comes later in the style array; put before
 * card it would have no effect on the width.
 */
const styles = StyleSheet.create({
  passing: { paddingVertical: 10 },
  alert: { position: 'absolute', inset: 0, paddingVertical: 44 },
  title: { marginBottom: 10, color: 'white' },
  glances: { gap: 8, paddingHorizontal: 12, flexGrow: 1 },
  card: {
    flexDirection: 'row',
    gap: 10,
    minHeight: 60,
    maxWidth: 290,
    padding: 10,
    borderRadius: 12,
    backgroundColor: 'rgba(20,23,28,.72)',
  },
  wide: { maxWidth: '100%', flexGrow: 1 },
  words: { flexShrink: 1, flexGrow: 1, gap: 2 },
  content: { marginTop: 6 },
});

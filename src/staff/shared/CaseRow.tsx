import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { showPictures } from '../../shared/media/showPictures';
import { getMediaURL } from '../../shared/net/medias';
import { pushScreen } from '../../shared/open/navigation';
import { Drawn } from '../../shared/ui/Drawn';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Shortened } from '../../shared/ui/Shortened';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { Touchable, TouchHighlight } from '../../shared/ui/Touchable';
import { unbroken } from '../../shared/words/texts';
import type { Action, Maybe } from './Actions';
import { ActionRow, isThere } from './Actions';
import { outOfReach, useMayActOn } from './rank';
import type { Tone } from './tones';
import { useTones } from './tones';

export interface Fact {
  text: string;
  /** The part that counts, in bold after it. */
  strong?: string | number;
  tone?: Tone;
  /** It can be copied. */
  selectable?: boolean;
}

interface CaseRowProps {
  /** Of the member; a touch opens their record, where it is known whose it is. */
  account: string;
  picture: string;
  /** A touch on the picture shows it whole, where it helps to decide. */
  enlarges?: boolean;
  /** Without a name the username stands for it. */
  name?: string;
  pseudo: string;
  /** Beside the name, at the right end. */
  note?: Maybe<Fact>;
  /** One line each; what stands together in a list shares its line. */
  facts?: readonly Maybe<Fact | readonly Maybe<Fact>[]>[];
  /** Its buttons act on the account itself, which isn't everybody's right. */
  isRanked?: boolean;
  /** Below, side by side. */
  actions?: readonly Maybe<Action>[];
  /** Beside the name, for rows with little to decide. */
  small?: readonly Maybe<Action>[];
  /** Between the facts and the buttons: a photo. */
  children?: ReactNode;
}

/** A member in a list of the staff: who, what is known, and what can be decided. */
export function CaseRow({
  account,
  picture,
  enlarges,
  name,
  pseudo,
  note,
  facts = [],
  isRanked,
  actions = [],
  small = [],
  children,
}: CaseRowProps) {
  const { borderColor } = useColors();
  const isOutOfReach = !useMayActOn(account) && isRanked && [...actions, ...small].some(isThere);
  const pills = isOutOfReach ? [] : small.filter(isThere);
  return (
    <View style={[styles.row, { borderBottomColor: borderColor }]}>
      <TouchHighlight
        disabled={!account}
        onPress={() => pushScreen('UserProfile', { id: account })}
        style={styles.member}
      >
        <Face picture={picture} size={50} />
        <View style={styles.words}>
          <View style={[styles.head, { paddingRight: roomFor(pills) }]}>
            <View style={styles.names}>
              <Text size="message" weight="bold" numberOfLines={1}>
                {name || `@${pseudo}`}
              </Text>
              {name && (
                <Text size="username" weight="semi" color="quiet" numberOfLines={1}>
                  {`@${pseudo}`}
                </Text>
              )}
            </View>
            {note && <FactText {...note} />}
          </View>
          {facts.filter(isThere).map((line, place) => (
            <View key={place} style={styles.line}>
              {[line]
                .flat()
                .filter(isThere)
                .map((fact, at) => (
                  <FactText key={at} {...fact} />
                ))}
            </View>
          ))}
        </View>
      </TouchHighlight>
      {enlarges && (
        <Touchable
          accessibilityLabel={`Agrandir la photo de ${pseudo}`}
          onPress={() => showPictures([getMediaURL('users/avatars/', picture || 'default.png')])}
          style={styles.picture}
        />
      )}
      {pills.length > 0 && (
        <View style={styles.pills}>
          {pills.map((action) => (
            <SmallAction key={action.label} {...action} />
          ))}
        </View>
      )}
      {children}
      {isOutOfReach ? (
        <Text size="username" color="quiet" style={styles.buttons}>
          {outOfReach}
        </Text>
      ) : (
        <ActionRow of={actions} style={styles.buttons} />
      )}
    </View>
  );
}

/** What the pills take of the line beside them. */
const roomFor = (pills: readonly Action[]) =>
  pills.reduce((room, { icon, label }) => room + (icon ? 44 : 40 + 7 * label.length), 0);

export function FactText({ text, strong, tone = 'quiet', selectable }: Fact) {
  const { ink } = useTones()[tone];
  return (
    <Shortened text={`${text}${strong ?? ''}`}>
      {(lines) => (
        <Text
          size="username"
          selectable={selectable}
          numberOfLines={lines}
          color={ink}
          style={styles.fact}
        >
          {unbroken(text)}
          {strong !== undefined && (
            <Text size="username" weight="bold" color={ink}>
              {strong}
            </Text>
          )}
        </Text>
      )}
    </Shortened>
  );
}

/** A pill with its word, or a disc where an icon says it. */
function SmallAction({ label, icon, tone, onPress }: Action) {
  const { ink, ground } = useTones()[tone];
  return (
    <Squeeze accessibilityLabel={label} onPress={onPress} style={styles.area}>
      <View style={[styles.pill, icon ? styles.disc : null, { backgroundColor: ground }]}>
        {icon ? (
          <Drawn icon={icon} size={18} color={ink} />
        ) : (
          <Text weight="bold" color={ink}>
            {label}
          </Text>
        )}
      </View>
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, paddingBottom: 12 },
  member: { flexDirection: 'row', gap: 12, paddingTop: 10, paddingHorizontal: 16 },
  picture: { position: 'absolute', top: 10, left: 16, width: 50, height: 50 },
  words: { flex: 1, gap: 2 },
  head: { ...inRow(8), minHeight: 42 },
  names: { flex: 1 },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  fact: { maxWidth: '100%' },
  pills: { position: 'absolute', top: 8, right: 12, flexDirection: 'row' },
  area: { minWidth: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  pill: { height: 36, paddingHorizontal: 16, borderRadius: 18, justifyContent: 'center' },
  disc: { width: 36, paddingHorizontal: 0, alignItems: 'center' },
  buttons: { marginTop: 10, marginHorizontal: 16 },
});

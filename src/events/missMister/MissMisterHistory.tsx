import { StyleSheet, View } from 'react-native';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { PagedList } from '../../shared/lists/PagedList';
import { wholeList } from '../../shared/lists/wholeList';
import type { Read } from '../../shared/net/shapes';
import { id, list, number, orNull, record, text } from '../../shared/net/shapes';
import { pushScreen } from '../../shared/open/navigation';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import { gold, looks } from './looks';
import { Panel } from './Panel';
import type { Category } from './records';
import { show } from './records';
import { Stage } from './Stage';
import { MissMisterHome } from './texts';

const Winner = record({
  id_user: id,
  pseudo: text,
  profile_img: text,
  banned: number,
  removed: number,
  disabled: number,
});
const Editions = record({
  dataUsers: list(
    record({ id, dateFR: text, maleInfo: orNull(Winner), femaleInfo: orNull(Winner) }),
  ),
});

/** Who has won before. */
export default function MissMisterHistory() {
  const history = useLoaded({ path: show, fields: { action: 'showHistory' }, shape: Editions });
  return (
    <Stage>
      <Loaded of={history}>
        {({ dataUsers }) => (
          <PagedList
            list={wholeList(dataUsers, history)}
            header={<Icon name="crown" size={80} color={gold} style={styles.crown} />}
            empty={<></>}
          >
            {({ dateFR, maleInfo, femaleInfo }) => (
              <Panel style={styles.edition}>
                <Text size="heading" center>
                  {dateFR}
                </Text>
                <View style={styles.winners}>
                  <Former winner={maleInfo} category="H" />
                  <Former winner={femaleInfo} category="F" />
                </View>
              </Panel>
            )}
          </PagedList>
        )}
      </Loaded>
    </Stage>
  );
}

interface FormerProps {
  winner: Read<typeof Winner> | null;
  category: Category;
}

/** Whoever has left, or had to, isn't named. */
function Former({ winner, category }: FormerProps) {
  const { deleted } = useTexts(MissMisterHome);
  const { name, text: color } = looks[category];
  if (!winner || winner.banned || winner.removed || winner.disabled) {
    return (
      <View style={[styles.winner, styles.gone]}>
        <Icon name="account-circle" size={45} color="white" />
        <View style={styles.words}>
          <Text size="name">{deleted}</Text>
          <Text size="username">{name}</Text>
        </View>
      </View>
    );
  }
  const { id_user, pseudo, profile_img } = winner;
  return (
    <Touchable
      accessibilityLabel={`${name} : ${pseudo}`}
      onPress={() => pushScreen('Profile', { id: id_user })}
      style={styles.winner}
    >
      <Face picture={profile_img} size={45} />
      <View style={styles.words}>
        <Text size="name" numberOfLines={1}>
          {pseudo}
        </Text>
        <Text size="username" weight="semi" style={{ color }}>
          {name}
        </Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  crown: { alignSelf: 'center', marginBottom: 12 },
  edition: { gap: 8, marginBottom: 10 },
  winners: { flexDirection: 'row', gap: 12 },
  winner: { flex: 1, ...inRow(10), minHeight: 48 },
  gone: { opacity: 0.6 },
  words: { flex: 1 },
});

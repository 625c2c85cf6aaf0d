import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Main } from '../../shared/words/common';
import { PagedList } from '../../shared/lists/PagedList';
import { Motion } from '../../shared/ui/Motion';
import { PageTabs } from '../../shared/ui/PageTabs';
import { Pager } from '../../shared/ui/Pager';
import { Icon } from '../../shared/ui/pictures/Icon';
import { useTexts } from '../../shared/words/texts';
import { ContentList } from '../ContentList';
import { FavoriteMember } from './FavoriteMember';
import * as texts from './texts';
import { useColors } from '../../shared/ui/theme';
import { useHeader } from '../../shared/stack/useHeader';
import { useFavorites } from './useFavorites';

/** The members and the contents that the member keeps at hand. */
export default function Favorites() {
  const words = useTexts(texts.Favorites);
  const { users, contents } = useTexts(Main);
  const colors = useColors();
  const [page, setPage] = useState(0);
  useHeader({ tint: colors.gold });
  const favorites = useFavorites();

  return (
    <View style={styles.fill}>
      <PageTabs
        tabs={[
          { title: users, color: colors.gold },
          { title: contents, color: colors.gold },
        ]}
        page={page}
        onChange={setPage}
      />
      <Pager page={page} onChange={setPage}>
        <PagedList
          list={favorites.users}
          lead={10}
          empty={{ icon: <Star />, sticker: '👋', title: words.noFav, text: words.addFavInfo }}
        >
          {(user) => <FavoriteMember user={user} />}
        </PagedList>
        <ContentList
          list={favorites.contents}
          withMasked
          empty={{ icon: <Star />, title: words.noFavContent, text: words.addFavInfo2 }}
        />
      </Pager>
    </View>
  );
}

function Star() {
  const colors = useColors();
  return (
    <Motion motion="pulse">
      <Icon name="star" size={60} color={colors.gold} />
    </Motion>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

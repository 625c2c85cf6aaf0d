/*
 * Loads what the service tells of one member and lays it out: the identity first, then numbers or
 * a notice that the account is private, the actions, and the ties. The loaded reply is the one
 * copy that the parts draw from. The action rows hand their changes back through `change`, which
 * writes them into that reply. If the member has blocked the viewer, only the identity is left.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '../../shared/open/names';
import { isMe } from '../../shared/net/session';
import { flag, orNull, record, twofold } from '../../shared/net/shapes';
import { useFollowOf } from '../../shared/state/follows';
import { column } from '../../shared/ui/column';
import { RowShapes } from '../../shared/ui/Skeleton';
import { StateView } from '../../shared/ui/StateView';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { useHeader } from '../../shared/stack/useHeader';
import { useLoaded } from '../../shared/ask/useLoaded';
import { Loaded } from '../../shared/ask/Loaded';
import { ActionRows } from './ActionRows';
import { Identity } from './Identity';
import { Infos, isClosed } from './infos';
import { Numbers } from './Numbers';
import { StaffInterests } from './StaffInterests';
import * as texts from './texts';
import { Ties } from './Ties';

/**
 * A pair: whether the account exists, then its information or null. Both halves count, since null
 * alone doesn't tell a vanished account from a failure.
 */
const Answer = twofold(record({ isUserExist: flag }), orNull(Infos));

/** Who a member is, in numbers and ties, and what can be done with them. */
export default function ProfileInfos({ route, navigation }: ScreenProps<'ProfileInfos'>) {
  const { idUser, pseudoUser } = route.params;
  const words = useTexts(texts.ProfileInfos);
  const { errorOccured } = useTexts(Main);
  const language = useLanguage();
  const { bottom } = useSafeAreaInsets();
  const followStatus = useFollowOf(String(idUser)) === 1;
  const [showsInterests, setShowsInterests] = useState(false);
  const isOwn = isMe(idUser);

  useHeader({
    title: isOwn ? words.myInfos : texts.ownOf(pseudoUser, words.infos, language),
  });

  const loaded = useLoaded({
    path: '/app/users/profileInfos.php',
    fields: { idUser },
    shape: Answer,
    bare: true,
    // The page stays only with both halves in hand. An existing account with null infos gives the
    // general error, a missing one gives `gone`, and both lead back.
    onLoaded([{ isUserExist }, infos]) {
      if (isUserExist && infos) return;
      showToast(isUserExist ? errorOccured : words.gone);
      navigation.goBack();
    },
  });
  const told = loaded.data?.[1];
  if (!told) {
    return (
      <Loaded of={loaded} skeleton={<RowShapes />}>
        {() => null}
      </Loaded>
    );
  }
  // The shared follow state comes last and so wins over the reply's own. `isClosed` must be given
  // this merged object, and a followStatus passed to `change` would not show.
  const infos = { ...told, followStatus };
  const closed = isClosed(infos, isOwn);
  // Merges into the value that the callback receives, not into this render's `infos`. The verdict
  // is kept, and null infos stay null.
  const change = (changes: Partial<Infos>) =>
    loaded.change(([verdict, now]) => [verdict, now && { ...now, ...changes }]);
  return (
    <>
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}>
        <Identity infos={infos} isClosed={closed} />
        {!infos.hasBeenBlocked && (
          <>
            {closed ? (
              <StateView icon="lock" sticker="🤫" title={words.privateAccount} />
            ) : (
              <Numbers infos={infos} />
            )}
            <ActionRows
              infos={infos}
              onChange={change}
              onShowInterests={() => setShowsInterests(true)}
            />
            <Ties infos={infos} isClosed={closed} />
          </>
        )}
      </ScrollView>
      {showsInterests && (
        <StaffInterests idUser={infos.id} onClose={() => setShowsInterests(false)} />
      )}
    </>
  );
}

const styles = StyleSheet.create({ page: { ...column, gap: 20, paddingTop: 12 } });

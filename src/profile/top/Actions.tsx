import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenParams } from '../../shared/open/names';
import { useNavigation } from '../../shared/open/navigation';
import { setBlocked } from '../../shared/people/blocking';
import { isMe } from '../../shared/net/session';
import { useRequest } from '../../shared/ask/useRequest';
import { openSheet } from '../../shared/open/openSheet';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import type { IconName } from '../../shared/ui/pictures/glyphs';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useNarrow } from '../../shared/ui/useNarrow';
import { Main } from '../../shared/words/common';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import type { Profile } from '../records';
import { useAccent } from '../records';
import { isOpen, mainAction } from '../relation';
import * as texts from '../texts';

export interface ActionsProps {
  profile: Profile;
  isBlocked: boolean;
  onFollow: () => void;
}

/** Follow, write, ask; on one's own profile, edit. */
export function Actions(props: ActionsProps): ReactElement | null {
  const { profile, isBlocked } = props;
  const action = mainAction(profile, { isBlocked });
  if (action === null) return null;
  const isReachable = action !== 'block' && !isMe(profile.id);
  return (
    <View style={styles.row}>
      {action === 'block' ? <Block {...props} /> : <MainButton {...props} action={action} />}
      {isReachable && <Message profile={profile} />}
      {isReachable && isOpen(profile) && <Ask profile={profile} />}
    </View>
  );
}

interface MainButtonProps extends ActionsProps {
  action: 'following' | 'asked' | 'edit' | 'follow';
}

function MainButton({ profile, action, onFollow }: MainButtonProps) {
  const words = useTexts(texts.Profile);
  const colors = useColors();
  const navigation = useNavigation();
  const { fill, ink } = useAccent(profile);
  const hasRoomForCheck = !useNarrow(375);
  const hasRoomForBack = !useNarrow(381);

  switch (action) {
    case 'following':
      return (
        <Action
          icon={hasRoomForCheck ? 'check' : undefined}
          label={words.following}
          ink={ink}
          fill={colors.borderColor}
          onPress={onFollow}
        />
      );
    case 'asked':
      return <Action label={words.asked} ink="white" fill="grey" onPress={onFollow} />;
    case 'edit':
      return (
        <Action
          label={words.editProfile}
          ink={ink}
          fill={colors.borderColor}
          onPress={() => navigation.navigate('ProfileEdit')}
        />
      );
    case 'follow':
      return (
        <Action
          icon={profile.isPrivate ? 'lock' : undefined}
          label={
            profile.isFollowedByUser && hasRoomForBack
              ? `${words.follow} ${words.followBack}`
              : words.follow
          }
          ink="white"
          fill={fill}
          onPress={onFollow}
        />
      );
  }
}

/** Who has blocked the member can be blocked in turn, and reported. */
function Block({ profile, isBlocked }: ActionsProps) {
  const words = useTexts(texts.Profile);
  const { report } = useTexts(Main);
  const navigation = useNavigation();
  const [letIn] = useRequest(() => setBlocked(profile, false));
  const { id, pseudo } = profile;
  return (
    <>
      <Action
        label={isBlocked ? words.unblock : words.block}
        ink="white"
        fill="rgb(214,28,60)"
        onPress={() => {
          if (isBlocked) void letIn();
          else openSheet('modalBlockUser', { user: profile });
        }}
      />
      <Squeeze
        accessibilityLabel={report}
        onPress={() =>
          navigation.push('ContentReport', {
            title: pseudo,
            typeContent: 'profile',
            idContent: id,
            idUser: id,
            pseudoUser: pseudo,
            precision: 1,
          })
        }
        style={[styles.square, styles.report]}
      >
        <Icon name="flag-outline" color="white" />
      </Squeeze>
    </>
  );
}

function Message({ profile }: { profile: Profile }) {
  const colors = useColors();
  const navigation = useNavigation();
  const { id, pseudo, profileImg } = profile;

  function write() {
    const below = navigation.getState().routes.at(-2);
    const talk =
      below?.name === 'MessagesContent' && (below.params as ScreenParams['MessagesContent']);
    // Whoever has come from this very conversation goes back to it.
    if (talk && String(talk.idElseUser) === id && !talk.isAdminMessaging) navigation.goBack();
    else {
      navigation.navigate('MessagesContent', {
        idElseUser: id,
        profileImg,
        pseudoElseUser: pseudo,
      });
    }
  }
  return (
    <Action
      label="Message"
      ink={colors.secondTextColor}
      fill={colors.borderColor}
      onPress={write}
    />
  );
}

function Ask({ profile }: { profile: Profile }) {
  const colors = useColors();
  const { askQuestion } = useTexts(texts.Profile);
  const { color, ink } = useAccent(profile);
  return (
    <Squeeze
      accessibilityLabel={askQuestion}
      onPress={() => openSheet('modalAskQuestion', { user: profile, profileColor: color })}
      style={[
        styles.square,
        { backgroundColor: colors.borderColor, boxShadow: colors.raisedShadow },
      ]}
    >
      <Icon name="comment-question" color={ink} />
    </Squeeze>
  );
}

interface ActionProps {
  label: string;
  icon?: IconName;
  ink: string;
  fill: string;
  onPress: () => void;
}

function Action({ label, icon, ink, fill, onPress }: ActionProps) {
  const colors = useColors();
  const isRaised = fill === colors.borderColor;
  return (
    <Squeeze
      once
      onPress={onPress}
      style={[
        styles.action,
        { backgroundColor: fill, boxShadow: isRaised ? colors.raisedShadow : undefined },
        label.length > 12 && styles.wide,
      ]}
    >
      {icon && <Icon name={icon} size={16} color={ink} />}
      <Text
        weight={isRaised ? 'semi' : 'bold'}
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        color={ink}
      >
        {label}
      </Text>
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, marginTop: 8 },
  action: {
    flex: 1,
    ...inRow(4),
    justifyContent: 'center',
    height: 40,
    paddingHorizontal: 4,
    borderRadius: 15,
  },
  wide: { flex: 1.8 },
  square: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
  },
  report: { backgroundColor: 'rgb(222,97,0)' },
});

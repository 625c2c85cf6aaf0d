import { dropUser } from '../../content/favorites/kept';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { useBarring } from '../../shared/people/barred';
import { setFavorite, setNotified } from '../../shared/people/bonds';
import { setBlocked } from '../../shared/people/blocking';
import { isMe, session } from '../../shared/net/session';
import type { Request } from '../../shared/ask/useRequest';
import { useRequest } from '../../shared/ask/useRequest';
import { openSheet } from '../../shared/open/openSheet';
import { Main } from '../../shared/words/common';
import type { OptionRowProps } from '../../shared/ui/OptionRow';
import { OptionRow } from '../../shared/ui/OptionRow';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { setHidden } from '../../content/options/requests';
import { settings } from '../../platform/settings';
import type { Action, Infos } from './infos';
import { actionsOf } from './infos';
import * as texts from './texts';

interface ActionRowsProps {
  infos: Infos;
  onChange: (changes: Partial<Infos>) => void;
  onShowInterests: () => void;
}

/** What a member can do with another one. What is only a toggle on the service shows at once. */
export function ActionRows({ infos, onChange, onShowInterests }: ActionRowsProps) {
  const main = useTexts(Main);
  const language = useLanguage();
  const words = useTexts(texts.ProfileInfos);
  const { id, pseudo, isFavoriteUser, isNotificateUser, nbBlocked } = infos;
  const { isBlocked, isMasked } = useBarring(id);
  const [hasAsked, setHasAsked] = useState(false);
  const [send] = useRequest((request: Request<unknown>) => request);
  const [letIn] = useRequest(() => setBlocked(infos, false));

  const removeFavorite = () =>
    setFavorite({
      idUser: id,
      to: false,
      show: (isFavorite) => onChange({ isFavoriteUser: isFavorite }),
      onDone() {
        dropUser(id);
        showToast(`${pseudo} ${words.deletedFav}`);
      },
    });
  const turnNotifications = () =>
    setNotified({
      idUser: id,
      to: !isNotificateUser,
      show: (isNotified) => onChange({ isNotificateUser: isNotified }),
      onDone() {
        const state = isNotificateUser ? words.disabled : words.enabled;
        showToast(`Notifications ${state} ${main.for} ${pseudo}`);
      },
    });

  const rows: Record<Action, OptionRowProps> = {
    favorite: {
      icon: isFavoriteUser ? 'star' : 'star-outline',
      label: isFavoriteUser ? words.deleteFav : words.addFav2,
      onPress() {
        if (isFavoriteUser) void send(removeFavorite());
        else {
          openSheet('modalAddUserFavorite', {
            user: infos,
            onChange: (isFavorite) => onChange({ isFavoriteUser: isFavorite }),
          });
        }
      },
    },
    share: {
      icon: 'send-outline',
      label: words.shareProfile,
      onPress: () =>
        pushScreen('ContentShare', {
          typeContent: 'profile',
          title: `${words.shareProfileOf} ${pseudo}`,
          idContent: id,
        }),
    },
    notifications: {
      icon: isNotificateUser ? 'bell-off-outline' : 'bell-outline',
      label: isNotificateUser ? words.disableNotif : words.enableNotif,
      onPress: () => void send(turnNotifications()),
    },
    mask: {
      icon: isMasked ? 'eye-outline' : 'eye-off-outline',
      label: isMasked ? words.unmaskUser : words.maskUser,
      onPress() {
        if (isMasked) void send(setHidden(infos, false));
        else openSheet('modalMaskUser', { user: infos });
      },
    },
    askBFF: {
      icon: 'heart-multiple',
      label: words.askBFF,
      onPress: () => openSheet('modalAskBFF', { user: infos, onAsked: () => setHasAsked(true) }),
    },
    report: {
      icon: 'flag-outline',
      label: main.report,
      color: 'rgb(240, 112, 0)',
      onPress: () =>
        pushScreen('ContentReport', {
          title: `${words.reportOf} ${pseudo}`,
          typeContent: 'profile',
          idContent: id,
          idUser: id,
          pseudoUser: pseudo,
          precision: 1,
        }),
    },
    block: {
      icon: isBlocked ? 'account-check' : 'account-cancel-outline',
      label: isBlocked ? words.unblock : words.block,
      danger: true,
      right: nbBlocked > 5 && (
        <Text size="username" color="danger">
          {`(${words.blocked} ${counted(nbBlocked, main.times, language)})`}
        </Text>
      ),
      onPress() {
        if (isBlocked) void letIn();
        else openSheet('modalBlockUser', { user: infos });
      },
    },
    interests: {
      icon: 'chart-box',
      label: 'Voir algo intérêts (ADMIN)',
      onPress: onShowInterests,
    },
  };
  const actions = actionsOf(infos, {
    isOwn: isMe(id),
    isBlocked,
    isService: id === settings.serviceAccountId,
    isSuperAdmin: settings.superAdminUsers.includes(id),
    viewerIsSuperAdmin: settings.superAdminUsers.includes(session.idUserSession),
    hasAsked,
  });

  if (actions.length === 0) return null;
  return (
    <View style={styles.rows}>
      {actions.map((action) => (
        <OptionRow key={action} {...rows[action]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ rows: { paddingHorizontal: 11 } });

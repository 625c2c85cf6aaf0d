import { settings } from '../../../platform/settings';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { pushScreen } from '../../../shared/open/navigation';
import { useStore } from '../../../shared/state/store';
import type { IconName } from '../../../shared/ui/pictures/glyphs';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { canDelete } from '../../shared/deletion';
import { useMayActOn, useMayShutOut } from '../../shared/rank';

/** All that can be done or looked up about a member, as far as one's level goes. */
export default function Options(props: SheetProps<'modalOptionsAdminProfile'>) {
  const { account, change, onDeleted } = props;
  const { id, pseudo, nom, profile_img: picture } = account;
  const { close, replace } = useSheet();
  const level = useStore((state) => state.profileUpdate.userStatus);
  const mayAct = useMayActOn(account.id);
  const mayShutOut = useMayShutOut(account.id);
  const about = { account, change };

  const options: [isShown: boolean, icon: IconName, label: string, open: () => void][] = [
    [
      mayAct && !account.isTagged,
      'pin-outline',
      "Epingler l'utilisateur",
      () => replace('modalAdminTag', about),
    ],
    [
      mayAct && level > 1,
      'shield-lock-outline',
      'Gerer ses permissions',
      () => replace('modalAdminPermissionUser', about),
    ],
    [
      settings.staffMessagingKey !== '',
      'email-outline',
      'Envoyer un message',
      () =>
        leave(() =>
          pushScreen('MessagesContent', {
            idElseUser: id,
            pseudoElseUser: pseudo,
            profileImg: picture,
            isAdminMessaging: true,
          }),
        ),
    ],
    [
      mayAct && !account.isBannedShadow,
      'eye-off-outline',
      `Shadowban ${pseudo}`,
      () => replace('modalAdminShadowBan', about),
    ],
    [mayAct && level > 1, 'hand-coin', 'Modifier les gigs', () => replace('modalAdminGigs', about)],
    [
      true,
      'star-outline',
      'Voir ses notes de profil envoyées',
      () => leave(() => pushScreen('UserProfileReview', { idUser: id })),
    ],
    [
      true,
      'history',
      "Voir l'historique de gigs",
      () => leave(() => pushScreen('UserGigsHistory', { idUser: id, pseudoUser: pseudo })),
    ],
    [
      true,
      'medal-outline',
      'Historique de grades',
      () => leave(() => pushScreen('UserGradesHistory', { idUser: id, pseudoUser: pseudo })),
    ],
    [
      true,
      'flag-outline',
      'Historique administratif',
      () => leave(() => pushScreen('ReportsHistory', { idUser: id })),
    ],
    [
      true,
      'login',
      'Historique de connexions',
      () => leave(() => pushScreen('LogsHistory', { idUser: id })),
    ],
    [
      level === 3,
      'pulse',
      "Activité de l'utilisateur",
      () =>
        leave(() =>
          pushScreen('UserActivity', {
            idUser: id,
            userInfos: { pseudo, profileImg: picture, nom },
          }),
        ),
    ],
    [
      true,
      'text-box-outline',
      'Voir ses contenus',
      () => leave(() => pushScreen('UserContents', { idUser: id, pseudoUser: pseudo })),
    ],
    [
      true,
      'image-multiple-outline',
      'Afficher les médias',
      () =>
        leave(() =>
          pushScreen('UserContentMedias', {
            idUser: id,
            pseudoUser: pseudo,
            profileImgUser: picture,
            nameUser: nom,
          }),
        ),
    ],
  ];

  function leave(open: () => void) {
    close();
    open();
  }

  return (
    <SheetPanel title={`Options de ${pseudo}`}>
      {options.map(
        ([isShown, icon, label, open]) =>
          isShown && <OptionRow key={label} icon={icon} label={label} onPress={open} />,
      )}
      {canDelete && mayShutOut && level > 1 && (
        <OptionRow
          danger
          icon="trash-can-outline"
          label="Supprimer ce compte"
          onPress={() => replace('modalAdminDeleteAccount', { account, onDeleted })}
        />
      )}
    </SheetPanel>
  );
}

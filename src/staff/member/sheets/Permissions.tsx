import { useState } from 'react';
import { View } from 'react-native';
import { useRequest } from '../../../shared/ask/useRequest';
import type { SheetProps } from '../../../shared/open/names';
import { CheckRow } from '../../../shared/ui/CheckRow';
import { tellDone } from '../../shared/DoneBar';
import { FormSheet } from '../../shared/FormSheet';

const actions = {
  profile_review: 'Noter un profil',
  join_grp: 'Rejoindre un groupe',
  join_live: 'Rejoindre un live',
  post_story: 'Poster une story',
  play_veroz: 'Jouer au VEROZ',
  vuzidirizo: 'Participer au VuzidIrizo',
  ask_question: 'Poser une question',
};

/** Withholds single actions from a member. */
export default function Permissions(props: SheetProps<'modalAdminPermissionUser'>) {
  const { account, change } = props;
  const [withheld, setWithheld] = useState(account.permissions);
  const [send] = useRequest(() => ({
    path: '/app/admin/users/userProfile.php',
    fields: { setPermissionsUser: 1, idUser: account.id, permissions: withheld },
    sheet: 'closesWhenDone',
    onDone() {
      tellDone('Permissions modifiées');
      change({ permissions: withheld });
    },
  }));
  return (
    <FormSheet
      title={`Permissions de ${account.pseudo}`}
      notice={`Décoche les actions que ${account.pseudo} ne pourra pas faire`}
      button="Appliquer"
      onSend={() => void send()}
    >
      <View>
        {Object.entries(actions).map(([key, label]) => (
          <CheckRow
            key={key}
            label={label}
            checked={!withheld.includes(key)}
            onChange={(isAllowed) =>
              setWithheld((now) =>
                isAllowed ? now.filter((other) => other !== key) : [...now, key],
              )
            }
          />
        ))}
      </View>
    </FormSheet>
  );
}

import { useRequest } from '../../shared/ask/useRequest';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { PersonRow } from '../../shared/people/PersonRow';
import { useTogether } from '../../shared/state/apart';
import { Calm } from '../../shared/ui/Calm';
import { RoundButton } from '../../shared/ui/RoundButton';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { StateView } from '../../shared/ui/StateView';
import { useColors } from '../../shared/ui/theme';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import type { Asker } from '../records';
import { changeGroup, useGroupInfo } from '../state';
import { GroupOptions } from '../texts';
import { actions, reload, seenInGroup } from '../useGroup';

/** Who wants to join: a tick lets them in, a cross doesn't. */
export default function Requests({ idGroup }: SheetProps<'modalGroupAsk'>) {
  const words = useTexts(GroupOptions);
  const { accept, refuse, requests } = useTexts(Main);
  const { danger, online } = useColors();
  const { busy } = useSheet();
  const asking = useTogether(useGroupInfo(idGroup)?.askMembers ?? []);
  const [treat] = useRequest((asker: Asker, isAccepted: boolean) => ({
    path: actions,
    fields: {
      action: 'treatRequest',
      idGroup,
      value: Number(isAccepted),
      idElseUser: asker.id,
    },
    arrival: seenInGroup(
      idGroup,
      ({ askMembers, nbMembers }) =>
        isAccepted === nbMembers.some(({ id }) => id === asker.id) &&
        askMembers.every(({ id }) => id !== asker.id),
    ),
    sheet: asking.length === 1 ? 'closesWhenDone' : 'stays',
    onDone() {
      changeGroup(idGroup, ({ askMembers, nbMembers }) => ({
        askMembers: askMembers.filter(({ id }) => id !== asker.id),
        nbMembers: isAccepted
          ? [
              { ...asker, permission: 0, isOnline: false },
              ...nbMembers.filter(({ id }) => id !== asker.id),
            ]
          : nbMembers,
      }));
      showToast(`${asker.pseudo} ${isAccepted ? words.acceptedGrp : words.refusedGrp}`);
    },
    // Somebody else has answered, or they have found another group.
    onRefused: () => void reload(idGroup),
  }));

  return (
    <SheetPanel title={requests} text={words.requestsDesc}>
      {asking.length === 0 && (
        <StateView
          icon="account-check-outline"
          title={words.noRequests}
          text={words.noRequestsDesc}
        />
      )}
      {asking.map((asker) => (
        <PersonRow
          key={asker.id}
          id={asker.id}
          pseudo={asker.pseudo}
          name={asker.nom}
          color={asker.name_color}
          picture={asker.profile_img}
        >
          <RoundButton
            icon="check"
            label={`${accept} ${asker.pseudo}`}
            ground="tint"
            disc={44}
            color={online}
            disabled={busy}
            onPress={() => void treat(asker, true)}
          />
          <RoundButton
            icon="close"
            label={`${refuse} ${asker.pseudo}`}
            ground="tint"
            disc={44}
            color={danger}
            disabled={busy}
            onPress={() => void treat(asker, false)}
          />
        </PersonRow>
      ))}
      {/* In a long list the next ones move up with the answer, while the finger is on its way. */}
      <Calm after={asking.length} />
    </SheetPanel>
  );
}

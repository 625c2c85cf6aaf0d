import { isMe } from '../../shared/net/session';
import { pushScreen } from '../../shared/open/navigation';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { OptionRow } from '../../shared/ui/OptionRow';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { removeMember, setModerator } from '../options/members';
import { GroupOptions } from '../texts';

/** What can be done with somebody in the group, as far as one's own role reaches. */
export default function MemberOptions({ group, member }: SheetProps<'modalGroupOptions'>) {
  const words = useTexts(GroupOptions);
  const { seeProfile } = useTexts(Main);
  const { replace, closeThen } = useSheet();
  const { id: idGroup, id_user, permission } = group;
  const { id, pseudo, nom } = member;
  const isModerator = member.permission > 0;

  return (
    <SheetPanel title={`${words.options} - ${nom || pseudo}`} text={`@${pseudo}`}>
      <OptionRow
        icon="account-outline"
        label={seeProfile}
        onPress={closeThen(() => pushScreen('Profile', { id }))}
      />
      {!isMe(id) && (
        <>
          <OptionRow
            icon="hand-coin"
            color="rgb(34,126,220)"
            label={words.giveGigs}
            onPress={() => replace('modalGroupGiveGigs', { idGroup, member })}
          />
          {permission === 2 && (
            <OptionRow
              icon="gavel"
              label={isModerator ? words.deleteModerator : words.promoteModerator}
              onPress={closeThen(() => setModerator(group, member, !isModerator))}
            />
          )}
          {permission > 0 && id !== id_user && (
            <OptionRow
              danger
              icon="account-remove-outline"
              label={words.deleteFromGrp}
              onPress={closeThen(() => removeMember(group, member))}
            />
          )}
        </>
      )}
    </SheetPanel>
  );
}

import { sendRequest } from '../../shared/ask/useRequest';
import { putBack } from '../../shared/basics/putBack';
import { showToast } from '../../shared/ui/Toast';
import { textsNow } from '../../shared/words/texts';
import type { GroupInfo, GroupMember } from '../records';
import { changeGroup, changeMember } from '../state';
import { GroupOptions } from '../texts';
import { actions, reload, seenInGroup } from '../useGroup';

/** Names a moderator, or makes one a plain member again. */
export function setModerator({ id: idGroup }: GroupInfo, member: GroupMember, is: boolean): void {
  const { id, pseudo, permission } = member;
  sendRequest({
    path: actions,
    fields: { action: 'setPermission', idGroup, idElseUser: id, newPermission: Number(is) },
    unread: true,
    now: () => changeMember(idGroup, id, { permission: Number(is) }),
    undo: () => changeMember(idGroup, id, { permission }),
    arrival: seenInGroup(idGroup, ({ nbMembers }) =>
      nbMembers.some((now) => now.id === id && now.permission === Number(is)),
    ),
    onDone() {
      const { addedModerator, deletedModerator } = textsNow(GroupOptions);
      showToast(`${pseudo} ${is ? addedModerator : deletedModerator}`);
    },
    // Somebody else may have changed the group meanwhile.
    onRefused: () => void reload(idGroup),
  });
}

export function removeMember({ id: idGroup, nbMembers: former }: GroupInfo, member: GroupMember) {
  const { id, pseudo } = member;
  sendRequest({
    path: actions,
    fields: { action: 'deleteMember', idGroup, idElseUser: id },
    unread: true,
    now: () =>
      changeGroup(idGroup, ({ nbMembers }) => ({
        nbMembers: nbMembers.filter((each) => each.id !== id),
      })),
    undo: () =>
      changeGroup(idGroup, ({ nbMembers }) => ({
        nbMembers: putBack(nbMembers, member, former, (each) => each.id),
      })),
    arrival: seenInGroup(idGroup, ({ nbMembers }) => nbMembers.every((now) => now.id !== id)),
    onDone: () => showToast(`${pseudo} ${textsNow(GroupOptions).deletedGrp}`),
    onRefused: () => void reload(idGroup),
  });
}

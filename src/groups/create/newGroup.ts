import type { Media } from '../../platform/media.types';
import type { AnyForm } from '../../shared/net/requests';
import { percentEncoded, seenIn } from '../../shared/net/requests';
import { id, orNull, record } from '../../shared/net/shapes';
import { MemberGroup } from '../../shared/state/messages';

export const path = '/app/contents/groups/groupCreate.php';

export interface NewGroup {
  title: string;
  description: string;
  icon: Media;
  /** Members ask before they join. */
  isClosed: boolean;
}

export const fileOf = (icon: Media) => ({ icon: { ...icon, name: 'default' } });

const Created = record({ IDGroupCreated: id });
const OwnGroup = record({ group: orNull(MemberGroup) });

export function creationOf({ title, description, icon, isClosed }: NewGroup) {
  return {
    path,
    fields: {
      type: 'create',
      title,
      description: percentEncoded(description),
      statusGroup: Number(isClosed),
    },
    files: fileOf(icon),
    shape: Created,
    // Who has a group can't make another one: if there is one after a lost answer, it is this.
    arrival: seenIn(
      {
        path: '/app/social/messages/MessagesShow.php',
        fields: { getMessages: 1 },
        shape: OwnGroup,
        bare: true,
      },
      ({ group }) => group && { IDGroupCreated: group.id },
    ),
  } satisfies AnyForm<{ IDGroupCreated: string }>;
}

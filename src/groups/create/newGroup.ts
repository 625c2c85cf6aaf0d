import type { Media } from '../../platform/media.types';
import type { AnyForm } from '../../shared/net/requests';
import { percentEncoded } from '../../shared/net/requests';
import { changed, id, orNull, record } from '../../shared/net/shapes';
import { MemberGroup } from '../../shared/state/messages';

export const path = '/app/contents/groups/groupCreate.php';

export interface NewGroup {
  title: string;
  description: string;
  icon: Media;
  /** Members ask before they join. */
  isClosed: boolean;
}

const Created = record({ IDGroupCreated: id });

/** Who has a group can't make another one: if there is one after a lost answer, it is this. */
const OwnGroup = changed(
  record({ group: orNull(MemberGroup) }),
  ({ group }) => group && { IDGroupCreated: group.id },
);

export function creationOf({ title, description, icon, isClosed }: NewGroup) {
  return {
    path,
    fields: {
      type: 'create',
      title,
      description: percentEncoded(description),
      statusGroup: Number(isClosed),
    },
    files: { icon: { ...icon, name: 'default' } },
    shape: Created,
    arrival: {
      look: {
        path: '/app/social/messages/MessagesShow.php',
        fields: { getMessages: 1 },
        shape: OwnGroup,
      },
    },
  } satisfies AnyForm<{ IDGroupCreated: string }>;
}

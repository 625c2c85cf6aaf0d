import { useEffect, useState } from 'react';
import { Loaded } from '../../shared/ask/Loaded';
import type { ScreenProps } from '../../shared/open/names';
import { useInFront } from '../../shared/open/useInFront';
import { dispatch, getState, useStore } from '../../shared/state/store';
import { Chat } from '../chat/Chat';
import { forgetGroup } from '../state';
import { useGroup } from '../useGroup';
import { Coming } from './Coming';
import { Preview } from './Preview';

/** A group: its chat for those who belong to it, a preview for all others. */
export default function GroupHome({ route }: ScreenProps<'GroupHome'>) {
  const idGroup = String(route.params.idGroup);
  const [asStaff, setAsStaff] = useState(false);
  const group = useGroup(idGroup, { asStaff, reads: true });
  const isInFront = useInFront();
  // Conversations that are still on their way may count what is being read.
  const hasNews = useStore(({ messages }) => messages.groupNotif);
  useEffect(() => {
    if (isInFront && hasNews) dispatch({ type: 'SET_GROUP_NOTIF', value: false });
  }, [isInFront, hasNews]);

  // Only the member's own group is still known when it is opened again.
  useEffect(
    () => () => {
      if (getState().messages.group?.id !== idGroup) forgetGroup(idGroup);
    },
    [idGroup],
  );

  return (
    <Loaded of={group} skeleton={<Coming />}>
      {(info) =>
        info.getStatusMember === 1 ? (
          <Chat group={info} isInFront={isInFront} asStaff={asStaff} />
        ) : (
          <Preview
            group={info}
            refresh={group.refresh}
            refreshing={group.refreshing || group.status === 'loading'}
            lookAsStaff={() => setAsStaff(true)}
          />
        )
      }
    </Loaded>
  );
}

import { pushScreen } from '../../shared/open/navigation';
import type { DataUser } from '../../shared/state/records';
import { UserRow } from '../../shared/people/UserRow';
import { rememberUser } from './history';

/** A member among the results: once opened, they stand among the recent searches. */
export function FoundUser({ user }: { user: DataUser }) {
  return (
    <UserRow
      user={user}
      from="searchUser"
      onPress={() => {
        pushScreen('Profile', { id: user.id });
        rememberUser(user);
      }}
    />
  );
}

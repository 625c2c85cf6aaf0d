import type { ReactElement } from 'react';
import type { RefreshControlProps } from 'react-native';

export interface PullToRefreshProps {
  refreshing: boolean;
  onRefresh: () => void;
  /** Height at the top that something lies over: the mark comes out below it. */
  room?: number;
  /** Draws the list; on phones it is handed the system's own refresh control. */
  children: (refreshControl: ReactElement<RefreshControlProps> | undefined) => ReactElement;
}

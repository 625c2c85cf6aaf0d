import type { ReactElement } from 'react';
import { RefreshControl } from 'react-native';
import { useColors } from '../ui/theme';
import type { PullToRefreshProps } from './PullToRefresh.types';

export function PullToRefresh({
  refreshing,
  onRefresh,
  room,
  children,
}: PullToRefreshProps): ReactElement {
  const { loader } = useColors();
  return children(
    <RefreshControl
      refreshing={refreshing}
      onRefresh={onRefresh}
      progressViewOffset={room}
      tintColor={loader}
      colors={[loader]}
    />,
  );
}

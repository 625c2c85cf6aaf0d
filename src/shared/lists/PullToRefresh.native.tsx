import type { ReactElement } from 'react';
import { useEffect, useState } from 'react';
import { Platform, RefreshControl } from 'react-native';
import { useColors } from '../ui/theme';
import type { PullToRefreshProps } from './PullToRefresh.types';

export function PullToRefresh({
  refreshing,
  onRefresh,
  room,
  children,
}: PullToRefreshProps): ReactElement {
  const { loader } = useColors();
  const [isPulled, setPulled] = useState(false);
  useEffect(() => (refreshing ? () => setPulled(false) : undefined), [refreshing]);
  // An iPhone makes room for the mark, and moves whoever reads on further down: only who pulls expects that.
  const isMarked = refreshing && (isPulled || Platform.OS !== 'ios');
  return children(
    <RefreshControl
      refreshing={isMarked}
      onRefresh={() => {
        setPulled(true);
        onRefresh();
      }}
      progressViewOffset={room}
      tintColor={loader}
      colors={[loader]}
    />,
  );
}

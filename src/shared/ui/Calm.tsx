import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

interface CalmProps {
  /** Changes with what is shown. */
  after: string | number | undefined;
  /** The whole of it has come in by itself, too. */
  first?: boolean;
}

/** No finger means yet what has come in by itself, or what begins as soon as it is touched. */
export function Calm({ after, first }: CalmProps) {
  const [calm, setCalm] = useState(first ? undefined : after);
  useEffect(() => {
    const end = setTimeout(setCalm, 300, after);
    return () => clearTimeout(end);
  }, [after]);
  return calm !== after && <View collapsable={false} style={StyleSheet.absoluteFill} />;
}

import { useEffect, useState } from 'react';
import { deviceId } from '../../platform/device';

/** null until it has been read. */
export function useDeviceId(): string | null {
  const [id, setId] = useState<string | null>(null);
  useEffect(() => void deviceId().then(setId), []);
  return id;
}

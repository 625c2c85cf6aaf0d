import { useState } from 'react';
import { deviceId } from '../../platform/device';
import { session } from '../../shared/net/session';
import { record, text } from '../../shared/net/shapes';
import { useRequest } from '../../shared/ask/useRequest';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { Register } from './texts';

export interface Referrer {
  code: string;
  pseudo: string;
  profileImg: string;
}

const Found = record({ dataUserReferral: record({ pseudo: text, profileImg: text }) });
const codeLength = 8;

/** The friend who brought this visitor along, once the service knows their code. */
export function useReferral() {
  const { minRefer, added } = useTexts(Register);
  const [confirmed, setConfirmed] = useState<Referrer | null>(null);
  const [send] = useRequest((code: string, deviceID: string) => ({
    path: '/app/users/referralActions.php',
    fields: { idUserSession: session.idUserSession, deviceID, code },
    shape: Found,
    sheet: 'closesWhenDone',
    toast: 'long',
    onDone({ dataUserReferral }) {
      setConfirmed({ code, ...dataUserReferral });
      showToast(added, 'long');
    },
  }));

  async function check(code: string) {
    if (code.length !== codeLength) showToast(minRefer, 'long');
    else await send(code, await deviceId());
  }
  return { confirmed, check: (code: string) => void check(code) };
}

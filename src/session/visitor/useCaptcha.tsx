import type { ReactNode } from 'react';
import { useEffect, useState } from 'react';
import { Captcha, hasCaptcha } from '../../platform/captcha';
import { postForm } from '../../shared/net/requests';
import { session } from '../../shared/net/session';
import { number, record } from '../../shared/net/shapes';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import * as texts from './texts';

const Security = record({ needCaptcha: number });

/** undefined: the service can't be asked. */
async function isNeeded(): Promise<boolean | undefined> {
  const reply = await postForm({
    path: '/app/retrieve_various_infos.php',
    fields: { getInfosSecurity: 1 },
    shape: Security,
    bare: true,
  });
  return reply.outcome === 'done' ? reply.data.needCaptcha !== 0 : undefined;
}

export interface CaptchaGuard {
  /** Goes on with the proof that somebody is there; at once where the service wants none. */
  pass: (goOn: (token: string | null) => void) => void;
  /** Stands in the screen: the captcha shows there. */
  widget: ReactNode;
}

/** The service may want to know that no machine is at work. */
export function useCaptcha(): CaptchaGuard {
  const { noCaptcha } = useTexts(texts.Captcha);
  const { errorOccured } = useTexts(Main);
  const [needed, setNeeded] = useState(false);
  const [waiting, setWaiting] = useState<((token: string | null) => void) | null>(null);
  const learn = () => void isNeeded().then((so) => so !== undefined && setNeeded(so));
  useEffect(learn, []);

  return {
    pass(goOn) {
      // It may not have been known yet, or have changed: whoever is refused for that has it next time.
      learn();
      if (!needed) goOn(null);
      else if (hasCaptcha) setWaiting(() => goOn);
      else showToast(noCaptcha, 'long');
    },
    widget: waiting && (
      <Captcha
        serverURL={session.serverURL}
        onDone={(token) => {
          setWaiting(null);
          if (token) waiting(token);
        }}
        onFail={() => {
          setWaiting(null);
          showToast(errorOccured, 'long');
        }}
      />
    ),
  };
}

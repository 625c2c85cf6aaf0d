import { useEffect, useEffectEvent } from 'react';
import type { CaptchaProps } from './captcha.types';
import { say } from './standIn';

/** Whether this build can show it. */
export const hasCaptcha = true;

/** Asks the member to prove that they are one, from when it is drawn until `onDone`. */
export function Captcha({ onDone }: CaptchaProps) {
  const tell = useEffectEvent(onDone);
  useEffect(() => void prove().then(tell), []);
  return null;
}

async function prove() {
  const { ask } = await import('./standInDialog');
  const answers = [say('Je ne suis pas un robot', 'I’m not a robot')];
  const { answer } = await ask({ title: 'Captcha', answers, canCancel: true });
  return answer && 'browser-captcha';
}

import type { ReactNode } from 'react';
import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { appBuild, deviceFacts, deviceId, locale } from '../../platform/device';
import { nameReporter } from '../../platform/issueReports';
import { storeSession } from '../../shared/state/account';
import { appStatus } from '../../shared/state/appStatus';
import { isUnsure, postForm } from '../../shared/net/requests';
import { id, record, text } from '../../shared/net/shapes';
import { useRequest } from '../../shared/ask/useRequest';
import { UserInfos } from '../../shared/state/records';
import { dispatch, getState } from '../../shared/state/store';
import { buzzNo } from '../../shared/ui/buzzes';
import { showToast } from '../../shared/ui/Toast';
import { frenchSpeaking } from '../../shared/words/frenchSpeaking';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { knownByLogin } from '../../shared/people/login';
import type { Provider } from './providers';
import { useCaptcha } from './useCaptcha';
import { useNetworkType } from './useNetworkType';
import { keepStep } from './firstSteps';
import { HomeUnlogged, Register } from './texts';

export const noForm = { pseudo: '', name: '', email: '', phone: '', password: '' };
export type Form = typeof noForm;

export interface Application extends Form {
  /** The contact that counts. */
  type: 'email' | 'phone';
  referralCode: string;
  /** Vouches for the visitor; its token stands for the password. */
  provider?: Provider;
}

/** The field that the service refuses, by the reply's code. */
const refusedField: Record<number, keyof Form> = {
  649: 'pseudo',
  650: 'pseudo',
  651: 'pseudo',
  652: 'email',
  653: 'email',
  654: 'password',
  655: 'password',
  660: 'name',
};

const Joined = record({ idUser: id, pseudoUser: text, token: text });

type Mistakes = Partial<Record<keyof Form, string>>;

const shortestNumber = 8;
const isAddress = (email: string) => /\S@\S+\.\S/.test(email);

/** What is missing. The service names one mistake at a time, and after a while; it alone knows what is too short. */
function mistakesIn(
  { type, pseudo, password, ...contacts }: Pick<Application, 'type' | keyof Form>,
  texts: Record<'noPseudo' | 'noEmail' | 'noPhone' | 'noPassword', string>,
): Mistakes {
  const mistakes: Mistakes = {};
  if (!pseudo.trim()) mistakes.pseudo = texts.noPseudo;
  if (type === 'phone' && !contacts.phone) mistakes.phone = texts.noPhone;
  if (type === 'email' && !isAddress(contacts.email)) mistakes.email = texts.noEmail;
  if (!password) mistakes.password = texts.noPassword;
  return mistakes;
}

interface Registration {
  /** Whether it can be sent; the fields that are wrong are all told at once. */
  check: (application: Application) => boolean;
  join: (application: Application) => void;
  busy: boolean;
  /** What the latest attempt was told, and what of it still stands beside a field. */
  told: Mistakes;
  mistakeIn: (field: keyof Form) => string | undefined;
  /** The field is being mended. */
  forgive: (field: keyof Form) => void;
  captcha: ReactNode;
}

export function useRegistration(): Registration {
  const language = useLanguage();
  const { notKept } = useTexts(HomeUnlogged);
  const texts = useTexts(Register);
  const [told, setTold] = useState<Mistakes>({});
  const [mended, setMended] = useState<readonly (keyof Form)[]>([]);
  const tell = (mistakes: Mistakes) => {
    setTold(mistakes);
    setMended([]);
  };
  const captcha = useCaptcha();
  const connectionType = useNetworkType();
  /** The latest attempt had no answer. */
  const unsure = useRef(false);

  const [send, busy] = useRequest((application: Application, token: string, deviceID: string) => {
    const { provider, ...form } = application;
    const { platform, maker, buildTags, model } = deviceFacts();
    return {
      path: '/app/auth/register.php',
      fields: {
        ...form,
        platform,
        deviceID,
        connectionType: connectionType(),
        ll: languageOrCountry(),
        appVersion: appBuild,
        registerType: provider ?? 'null',
        langageChoosen: language,
        token,
        manufacturer: JSON.stringify(maker),
        tags: JSON.stringify(buildTags),
        model: JSON.stringify(model),
      },
      shape: Joined,
      arrival: {
        ...knownByLogin(
          {
            username: provider ? form.email : form.pseudo,
            password: form.password,
            deviceID,
            loginType: provider ?? 'null',
            lang: language,
            token,
          },
          ({ userPseudo, ...account }) => ({ ...account, pseudoUser: userPseudo }),
        ),
        // Each captcha has an answer of its own: by that no two attempts are known as the same.
        unsure: token === 'null' ? undefined : unsure.current,
      },
      sheet: provider && 'closes',
      toast: 'long',
      async onDone({ idUser, pseudoUser, token: userTokenAccount }) {
        const account = { idUser, userPseudo: pseudoUser, userTokenAccount };
        const kept = await storeSession({ ...account, userProfileImg: 'default.png' });
        if (!kept) showToast(notKept, 'long');
        void postForm({ path: '/app/auth/registerCheck.php', fields: { action: 'checkVpn' } });
        nameReporter(idUser, { userNew: 'true' });
        const userInfos = UserInfos({ ...getState().profileUpdate.userInfos, id: idUser });
        if (userInfos) {
          dispatch({ type: 'SET_USER_INFOS', value: { ...userInfos, lang: language } });
        }
        await keepStep(0);
        dispatch({ type: 'SET_APP_STATUS', value: appStatus.newMember });
      },
      onRefused(code, error) {
        buzzNo();
        const field = provider ? undefined : refusedField[code];
        if (!field || field === (form.type === 'phone' ? 'email' : 'phone')) return false;
        tell({ [field]: error });
        return true;
      },
      onFailed: buzzNo,
    };
  });

  async function attempt(application: Application, token: string) {
    const reply = await send(application, token, await deviceId());
    if (reply) unsure.current = isUnsure(reply);
  }

  return {
    busy,
    told,
    mistakeIn: (field) => (mended.includes(field) ? undefined : told[field]),
    captcha: captcha.widget,
    forgive: (field) => setMended((now) => (now.includes(field) ? now : [...now, field])),
    check(application) {
      const found = mistakesIn(application, texts);
      const isRight = Object.keys(found).length === 0;
      if (!isRight) {
        Keyboard.dismiss();
        buzzNo();
        tell(found);
      }
      return isRight;
    },
    join(application) {
      Keyboard.dismiss();
      if (!application.pseudo || !application.password || !application[application.type]) return;
      // Phones add a blank to a name that they complete. Nobody sees it, and signing in leaves it out.
      const sent = { ...application, pseudo: application.pseudo.trim() };
      // Begun before the member chose the other way to join, it isn't seen, and would be refused or kept.
      if (sent.type === 'phone' && !isAddress(sent.email)) sent.email = '';
      if (sent.type === 'email' && sent.phone.length < shortestNumber) sent.phone = '';
      captcha.pass((token) => void attempt(sent, token ?? 'null'));
    },
  };
}

/** Where French is spoken far from France, the country says more than the language. */
function languageOrCountry(): string {
  const { language, country } = locale();
  const code = language.slice(0, 2).toUpperCase();
  return code === 'FR' && frenchSpeaking.includes(country) ? country : code;
}

import type { Read } from '../../shared/net/shapes';
import { flag, record, text } from '../../shared/net/shapes';

/** How the service stands, as staff have set it. */
export const Status = record({
  version: text,
  versionAndroid: text,
  versionIOS: text,
  requiredVersionAndroid: text,
  requiredVersionIOS: text,
  server: text,
  mainInfo: text,

  register: flag,
  login: flag,
  contentCreate: flag,
  askQuestion: flag,
  dm: flag,
  tovrelive_status: flag,
  server_node_status: flag,
  vpn_register_check_status: flag,
  vpn_register_status: flag,

  // "1" once it has run, else when it last did.
  maintenance_banned: text,
  maintenance_deleted: text,
  maintenance_inactivity: text,
  maintenance_medias: text,
  maintenance_msg: text,
  maintenance_videos: text,
});
export type Status = Read<typeof Status>;

/** Of one type: the texts, or the switches. */
type Key<Type> = { [Name in keyof Status]: Status[Name] extends Type ? Name : never }[keyof Status];

interface Line {
  key: Key<string>;
  label: string;
  /** Of its sheet. */
  title: string;
  fieldsOf: (value: string) => Record<string, string>;
}

/** An app that is older than the required version must be updated before it opens. */
export const versions: readonly (readonly [title: string, lines: readonly Line[]])[] = [
  [
    'Version Rozider',
    [
      {
        key: 'version',
        label: 'Rozider',
        title: 'Version de Rozider',
        fieldsOf: (setGlobalVersion) => ({ setGlobalVersion }),
      },
      {
        key: 'versionAndroid',
        label: 'Android',
        title: 'Version Android',
        fieldsOf: (setVersion) => ({ setVersion, type: 'Android' }),
      },
      {
        key: 'versionIOS',
        label: 'IOS',
        title: 'Version IOS',
        fieldsOf: (setVersion) => ({ setVersion, type: 'IOS' }),
      },
    ],
  ],
  [
    'Version Requise Rozider',
    [
      {
        key: 'requiredVersionAndroid',
        label: 'Android',
        title: 'Version Requise pour Android',
        fieldsOf: (setRequiredVersion) => ({ setRequiredVersion, type: 'Android' }),
      },
      {
        key: 'requiredVersionIOS',
        label: 'IOS',
        title: 'Version Requise pour IOS',
        fieldsOf: (setRequiredVersion) => ({ setRequiredVersion, type: 'IOS' }),
      },
    ],
  ],
];

export const switches: readonly (readonly [key: Key<boolean>, label: string, what: string])[] = [
  ['register', 'Statut des inscriptions', 'les inscriptions'],
  ['login', 'Statut des connexions', 'les connexions'],
  ['contentCreate', 'Statut des créations de contenus', 'les créations de contenus'],
  ['askQuestion', 'Statut des questions posées', 'les questions posées'],
  ['dm', 'Statut des messages privés', 'les messages privés'],
  ['tovrelive_status', 'Statut des TovreLive', 'les lives Rozider'],
  ['server_node_status', 'Statut du serveur NODEJS', 'le serveur NODEJS'],
  [
    'vpn_register_check_status',
    '⚠️ Demande VERIF si inscription VPN',
    'la verification des inscriptions VPN',
  ],
  ['vpn_register_status', '⚠️ Autoriser inscription via VPN', "l'inscription avec un VPN"],
];

export const scripts: readonly (readonly [key: Key<string>, label: string, flag: string])[] = [
  ['maintenance_banned', 'Suppressions comptes bannis', 'deleteBannedAccounts30days'],
  ['maintenance_deleted', 'Suppressions comptes en vérif', 'disabledAccountsVerif'],
  ['maintenance_inactivity', 'Suppressions comptes inactifs', 'years3'],
  ['maintenance_medias', 'Suppressions médias général', 'main'],
  ['maintenance_msg', 'Suppressions médias messages', 'messages'],
  ['maintenance_videos', 'Suppressions vidéos', 'deleteVideosHost'],
];

/** Numbers that a slip would turn against everybody: the code of the service, and required versions. */
const isWhole = (value: string) => /^[1-9]\d*$/.test(value);

export const isRequired = (key: keyof Status) => key.startsWith('required');

export function isSound(key: keyof Status, value: string): boolean {
  if (key === 'mainInfo') return true;
  return key === 'server' || isRequired(key) ? isWhole(value) : /^\d+(\.\d+)*$/.test(value);
}

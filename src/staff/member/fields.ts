import { dayFirst } from '../../shared/basics/dateOrder';
import type { Account } from './records';

/** What staff may change of an account, by the names that the service knows. */
export interface AccountField {
  type: string;
  /** Where the record names it otherwise than the service. */
  label?: string;
  key?: keyof Account;
  /** What stands there when there is nothing. */
  none?: string;
  /** For one of a few values. */
  choices?: readonly (readonly [label: string, value: string])[];
  /** A grade: how long it lasts is chosen, and the record knows its end. */
  end?: 'premiumExpiration' | 'detectiveExpiration' | 'VIPExpiration';
  /** It can't be taken away, nor left empty. */
  isKept?: boolean;
  isReadOnly?: boolean;
  isSecret?: boolean;
  isDate?: boolean;
  /** From the second level on: it could take an account over, or costs money. */
  isGuarded?: boolean;
}

export const accountFields: readonly AccountField[] = [
  { type: 'Photo de profil', key: 'profile_img', none: 'default.png' },
  { type: 'Email', label: 'E-mail', key: 'email', isGuarded: true },
  { type: 'Telephone', label: 'Téléphone', key: 'phone', isGuarded: true },
  { type: 'IP', label: 'Adresse IP', key: 'ip', isKept: true },
  { type: 'Date de naissance', label: 'Naissance', key: 'birthdate', isDate: true },
  { type: 'Nom', key: 'nom' },
  { type: 'Ville', key: 'city' },
  {
    type: 'Sexe',
    key: 'sex',
    choices: [
      ['Homme', 'H'],
      ['Femme', 'F'],
    ],
  },
  { type: 'Bio', key: 'bio' },
  { type: 'Type Inscription', label: 'Inscription', key: 'register_type', isReadOnly: true },
  {
    type: 'Statut du profil',
    key: 'private',
    isKept: true,
    choices: [
      ['Public', '0'],
      ['Privé', '1'],
    ],
  },
  {
    type: 'Plateforme',
    key: 'platform',
    isKept: true,
    choices: [
      ['Android', 'android'],
      ['IOS', 'ios'],
    ],
  },
  { type: 'Mot de passe', isKept: true, isSecret: true, isGuarded: true },
  { type: 'Premium', key: 'isPremium', end: 'premiumExpiration', isGuarded: true },
  { type: 'Detective', key: 'isDetective', end: 'detectiveExpiration', isGuarded: true },
  { type: 'VIP', key: 'isVIP', end: 'VIPExpiration', isGuarded: true },
];

/** As the record shows it. */
export function shownValue(
  { key, none = '', choices, end, isSecret, isDate }: AccountField,
  account: Account,
) {
  if (isSecret) return '••••••';
  const value = key === undefined ? '' : account[key];
  if (end) return value ? (account[end] ?? 'Oui') : 'Non';
  const text = typeof value === 'string' && value !== none ? value : '';
  if (isDate && text) return dayFirst(text);
  return choices?.find(([, each]) => each === text)?.[0] ?? (text || '–');
}

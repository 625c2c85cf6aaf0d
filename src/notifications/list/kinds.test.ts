import assert from 'node:assert/strict';
import { test } from 'node:test';
import { session } from '../../shared/net/session';
import { DataNotification } from '../../shared/state/notifications';
import { PushData } from '../push/pushData';
import { destinationOf as pushDestination } from '../push/destinations';
import { destinationOf } from './destinations';
import { kinds } from './kinds';
import { sentence } from './sentence';

session.idUserSession = '7';

const told = (type: string, more: object = {}) =>
  DataNotification({
    ...{ id: 1, type, id_user_send: 12, pseudoUserSend: 'lea', id_poll: 34, target: '42' },
    ...more,
  })!;

test('a notification says who did what, to those who may know', () => {
  const said: [string, object, string][] = [
    ['poll_answer', { subject: 'Mer ?' }, 'lea a voté sur ton sondage «\u00a0Mer ?\u00a0»'],
    ['poll_answer', { badgeCount: 1, subject: ' ' }, 'lea et 1 autre ont voté sur ton sondage'],
    ['poll_answer', { badgeCount: '3' }, 'lea et 3 autres ont voté sur ton sondage'],
    ['poll_answer_hidden', {}, 'Un utilisateur anonyme a voté sur ton sondage'],
    ['user_follow', { id_user_send: 0 }, 'Un utilisateur anonyme a commencé à te suivre'],
    [
      'user_screenshot',
      { id_user_send: 0, subject: 'x' },
      "Un utilisateur a fait une capture d’écran de ton profil. Découvre qui c'est !",
    ],
    ['user_screenshot', {}, 'lea a fait une capture d’écran de ton profil'],
    [
      'opinion_comment_like',
      { extra: 'Oui\n\n\nvite', subject: 'Mer ?' },
      'lea a aimé ton message "Oui vite" dans les commentaires «\u00a0Mer ?\u00a0»',
    ],
    ['roulette_won', { subject: '50 Doro' }, 'Tu as gagné 50 Doro à la roulette !'],
    ['success', { subject: 'Bravo' }, 'Bravo'],
    ['verification_success', { subject: 'notif12' }, 'Ton profil est maintenant vérifié !'],
  ];
  for (const [type, more, words] of said) {
    const parts = sentence(told(type, more), 'FR');
    const whole = parts.map((part) => part.words).join('');
    assert.equal(spaced(whole), spaced(words));
  }
});

const content = { isContent: 1, typeContent: 'poll' };
const poll = (IDToShow: number, isAnswerUnder: number) =>
  ['windowContent', { type: 'poll', id: '34', IDToShow, isAnswerUnder }] as const;

test('a notification opens what it speaks of', () => {
  const opened: [string, object, string?, object?][] = [
    ['comment_poll', content, ...poll(42, 0)],
    ['comment_reply', content, ...poll(42, 1)],
    ['comment_reply', { ...content, target: '12abc' }, ...poll(0, 0)],
    ['comment_reply', { ...content, target: '4.5' }, ...poll(0, 0)],
    ['poll_ended', {}],
    ['group_accept', content, 'GroupHome', { idGroup: '34' }],
    ['user_follow', {}, 'Profile', { id: '12' }],
    ['user_follow', content, ...poll(42, 0)],
    ['ask_bff', { bffName: 'Duo' }, 'Profile', { id: '12', askBFF: true, askBFFName: 'Duo' }],
    ['askQuestion', {}, 'Profile', { id: '7', question: '34' }],
    ['user_like_profile_picture2', { target: 2 }, 'Profile', { id: '7', picture: 2 }],
    ['user_visit_profile', {}, 'PremiumProfileVisit'],
  ];
  for (const [type, more, route, params] of opened) {
    const destination = destinationOf(told(type, more));
    assert.deepEqual([destination?.route, destination?.params], [route, params], type);
  }

  // These open by themselves or by their content; every other kind has a screen of its own.
  const lone = Object.keys(kinds).filter((type) => !destinationOf(told(type)));
  const others = lone.filter((type) => !/poll|opinion|comment|question|likeornot/i.test(type));
  assert.deepEqual(others, ['user_vov', 'user_tovreboost']);
});

test('a tapped push opens what it speaks of', () => {
  const record = { id: 1, id_poll: 34, target: '42', id_user_send: 12, pseudoUserSend: 'lea' };
  const opened: [object, string?, object?][] = [
    [
      { notif_type: 'comment', id: 34, 0: { ...record, ...content, type: 'comment_reply' } },
      ...poll(42, 1),
    ],
    [{ notif_type: 'user_offer', id: 5, 0: { ...record, ...content } }, 'Profile', { id: '5' }],
    [{ notif_type: 'poll', id: 34, isDashboard: 1 }, 'windowContent', { type: 'poll', id: '34' }],
    [{ notif_type: 'zuzozodov', isDashboard: 1 }, 'ZuzozOdov'],
    [{ notif_type: 'zuzozodov', 0: { ...record, typeContent: 'zuzozodov_duel' } }, 'Notifications'],
    [{ notif_type: 'group_ask' }],
    [{ notif_type: 'admin' }],
    [{ notif_type: 'something new' }],
  ];
  for (const [data, route, params] of opened) {
    const destination = pushDestination(PushData(data)!);
    assert.deepEqual([destination?.route, destination?.params], [route, params]);
  }
});

const spaced = (text: string) => text.replaceAll('\u00a0', ' ');

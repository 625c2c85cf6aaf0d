import type { MediaFolder } from '../../shared/net/medias';
import type { Shape } from '../../shared/net/shapes';
import {
  changed,
  flag,
  id,
  list,
  number,
  orNull,
  record,
  text,
  textOrNull,
  there,
} from '../../shared/net/shapes';
import type { Navigation } from '../../shared/open/navigation';
import type { StaffStats } from '../../shared/state/admin';
import type { RoomInfo } from '../../shared/state/live';
import type { Fact } from '../shared/CaseRow';
import { StaffContent } from '../shared/content';
import { isKnown, isWatched } from '../shared/countries';

/** Somebody, and what has just happened to them. */
export interface Glance {
  id: string;
  /** The member's; empty where it isn't told. */
  account: string;
  picture: string;
  name: string;
  facts: (Fact | false)[];
  content?: StaffContent;
  /** Pictures that go with it, and what is said of them. */
  medias?: (readonly [folder: MediaFolder, file: string, caption?: string])[];
  /** Who has been reported many times before, and how often. */
  history?: { account: string; count: number };
}

export interface News {
  title: (stats: StaffStats) => string;
  color: string;
  /** What is asked of the service; the others are known already. */
  ask?: { path: string; fields: Record<string, string | number>; shape: Shape<Glance[]> };
  /** It passes when this figure rises. */
  figure?: Exclude<keyof StaffStats, 'registeredAFDatas'>;
  /** Over the whole wall; the others pass over the figures. */
  isAlert?: boolean;
  seconds: number;
  open: (navigation: Navigation, glance: Glance) => void;
  /** Where the picture alone leads elsewhere. */
  openFace?: News['open'];
}

const toProfile: News['open'] = (navigation, { account }) => {
  if (account) navigation.replace('UserProfile', { id: account });
};

const member = { id, pseudo: text, profile_img: text };
const named = { ...member, nom: text };
const glances = <Row>(rows: string, row: Shape<Row>, show: (row: Row) => Glance) =>
  changed(record({ [rows]: list(changed(row, show)) }), (reply) => reply[rows] ?? []);

const kinds = {
  connected: {
    title: ({ nbConnected }) => `En ligne : ${nbConnected.toLocaleString('fr-FR')}`,
    color: 'rgb(44,47,55)',
    ask: {
      path: '/app/admin/Logs.php',
      fields: { type: 'getLastConnected' },
      shape: glances(
        'dataUsers',
        record({ ...member, id: text }),
        ({ id: account, pseudo, profile_img }) => ({
          id: pseudo,
          account,
          picture: profile_img,
          name: pseudo,
          facts: [],
        }),
      ),
    },
    seconds: 10,
    open: toProfile,
  },
  newcomers: {
    title: () => 'Nouveau inscrit',
    color: 'rgb(10,84,30)',
    ask: {
      path: '/app/admin/users/userLastRegistered.php',
      fields: {},
      shape: changed(
        glances(
          'dataUsers',
          record({ ...named, country: text, hasVpn: flag, platform: text, date_register: text }),
          ({ id: account, nom, pseudo, country, hasVpn, ...joined }) => ({
            id: account,
            account,
            picture: joined.profile_img,
            name: nom || pseudo,
            facts: [
              { text: `@${pseudo} · ID : ${account}` },
              {
                text: `${joined.platform === 'ios' ? 'iOS' : 'Android'} · Inscrit : ${joined.date_register}`,
              },
              isWatched(country) && { text: '⚠️ ', strong: country, tone: 'orange' },
              !isKnown(country) && { text: '', strong: country, tone: 'teal' },
              hasVpn && { text: '⚠️ ', strong: 'VPN Détecté', tone: 'orange' },
            ],
          }),
        ),
        (newest) => newest.slice(0, 10),
      ),
    },
    seconds: 10,
    open: toProfile,
  },
  messages: {
    title: () => 'Nouveau message RoziderAdmin',
    color: 'rgb(44,47,55)',
    figure: 'messages',
    ask: {
      path: '/app/admin/social/messages.php',
      fields: { loadMessages: 1 },
      shape: changed(
        glances(
          'dataMessages',
          record({ idUser: id, pseudo: text, profileImg: text, message: text, date_send: text }),
          ({ idUser, pseudo, profileImg, message, date_send }) => ({
            id: idUser,
            account: idUser,
            picture: profileImg,
            name: pseudo,
            facts: [{ text: message, tone: 'plain' }, { text: date_send }],
          }),
        ),
        (newest) => newest.slice(0, 1),
      ),
    },
    seconds: 5,
    open: (navigation, { account, name, picture }) =>
      navigation.replace('MessagesContent', {
        idElseUser: account,
        pseudoElseUser: name,
        profileImg: picture,
        isAdminMessaging: true,
      }),
  },
  appeals: {
    title: () => 'Nouvelle demande de déban',
    color: 'rgb(120,0,10)',
    figure: 'userAskUnban',
    ask: {
      path: '/app/admin/users/userBanContest.php',
      fields: { type: 'loadPage' },
      shape: glances(
        'dataBanContest',
        record({ ...member, id_user: text, bannedReason: text, reason: text }),
        ({ id, id_user: account, pseudo, profile_img, bannedReason, reason }) => ({
          id,
          account,
          picture: profile_img,
          name: pseudo,
          facts: [
            { text: 'Banni : ', strong: bannedReason, tone: 'danger' },
            { text: `Demande : ${reason}`, tone: 'plain' },
          ],
        }),
      ),
    },
    seconds: 10,
    open: (navigation) => navigation.replace('UserBanContestAdmin'),
  },
  suspects: {
    title: () => 'Nouveau contenu suspect',
    color: 'rgb(84,48,0)',
    figure: 'contentsSuspicious',
    ask: {
      path: '/app/admin/contents/contents.php',
      fields: { showSuspiciousContents: 1 },
      shape: changed(
        glances('dataContents', StaffContent, (content) => ({
          id: content.id,
          account: content.author.id,
          picture: content.author.picture,
          name: content.author.shown,
          facts: [{ text: 'Mot suspect : ', strong: content.suspectWord ?? '', tone: 'danger' }],
          content,
        })),
        (newest) => newest.slice(0, 1),
      ),
    },
    seconds: 10,
    open: (navigation) => navigation.replace('ContentsSuspicious'),
  },
  lives: {
    title: () => 'Lives',
    color: 'rgb(102,0,99)',
    seconds: 10,
    open: toProfile,
  },
  flagged: {
    title: () => 'Utilisateur AF',
    color: 'rgb(84,48,0)',
    seconds: 15,
    open: (navigation, { account }) => navigation.push('UserProfile', { id: account }),
  },
  reports: {
    title: ({ reports }) => `Nouveau signalement (${reports})`,
    color: 'rgb(150,70,0)',
    figure: 'reports',
    isAlert: true,
    ask: {
      path: '/app/admin/utils/reports.php',
      fields: { loadMainPage: 1 },
      shape: changed(
        record({
          dataReports: there(
            glances(
              'untreated',
              record({
                id,
                id_user: text,
                profileImgUser: text,
                pseudoUser: text,
                type: text,
                id_object: text,
                pseudoElseUser: text,
                idUserReported: text,
                reportMsg: text,
                lastReportsNb: number,
                media: textOrNull,
                photo: textOrNull,
                content: orNull(StaffContent),
              }),
              ({ pseudoElseUser: whose, lastReportsNb: earlier, ...report }) => ({
                id: report.id,
                account: report.id_user,
                picture: report.profileImgUser,
                name: report.pseudoUser,
                content: report.content ?? undefined,
                medias: [
                  report.media &&
                    ([
                      'admin/reports_medias/',
                      report.media,
                      `Media envoyé par ${report.pseudoUser}`,
                    ] as const),
                  report.photo && (['contents/stories/medias/', report.photo] as const),
                ].filter((media) => !!media),
                facts: [
                  {
                    text: 'a signalé ',
                    strong: `${report.type} ${report.id_object}${whose && ` de ${whose}`}`,
                    tone: 'plain',
                  },
                  { text: 'Raison : ', strong: report.reportMsg, tone: 'orange' },
                ],
                history:
                  earlier > 10 ? { account: report.idUserReported, count: earlier } : undefined,
              }),
            ),
          ),
        }),
        ({ dataReports }) => dataReports,
      ),
    },
    seconds: 10,
    open: (navigation) => navigation.replace('Reports'),
    openFace: toProfile,
  },
  purchases: {
    title: ({ winDay }) => `Achats aujourd'hui : ${winDay.toLocaleString('fr-FR')} €`,
    color: 'rgb(98,0,80)',
    figure: 'winDay',
    isAlert: true,
    ask: {
      path: '/app/admin/economy/paymentsHistory.php',
      fields: { showLastPayments: 1, onlyDay: 1 },
      shape: glances(
        'dataUsers',
        record({ ...named, id_user: id, date: text, type: text, platform: text, price: text }),
        ({ id: payment, id_user, nom, pseudo, profile_img, date, type, platform, price }) => ({
          id: payment,
          account: id_user,
          picture: profile_img,
          name: nom || pseudo,
          facts: [
            { text: `@${pseudo}` },
            { text: 'Achat de ', strong: type, tone: 'plain' },
            { text: `sur ${platform} pour `, strong: `${price}€`, tone: 'orange' },
            { text: date },
          ],
        }),
      ),
    },
    seconds: 10,
    open: toProfile,
  },
  shadowBans: {
    title: ({ usersShadowBan }) => `Nouveau Shadowban (Total : ${usersShadowBan})`,
    color: 'rgb(110,16,16)',
    figure: 'usersShadowBan',
    isAlert: true,
    ask: {
      path: '/app/admin/users/userShadowBan.php',
      fields: { showUsers: 1 },
      shape: glances(
        'dataUsers',
        record({
          ...named,
          id_user: text,
          started: text,
          until: text,
          banned_by: text,
          country: text,
          reason: text,
        }),
        ({ banned_by: by, country, ...ban }) => ({
          id: ban.id,
          account: ban.id_user,
          picture: ban.profile_img,
          name: ban.nom || ban.pseudo,
          facts: [
            { text: `@${ban.pseudo}` },
            { text: `A commencé : ${ban.started}` },
            { text: 'Fin : ', strong: ban.until, tone: 'orange' },
            ['0', 'Auto'].includes(by)
              ? { text: '', strong: 'Automatique', tone: 'danger' }
              : { text: `Par ${by}` },
            country !== 'Niger' &&
              isWatched(country) && { text: '⚠️ ', strong: country, tone: 'orange' },
            ban.reason !== '' && { text: '', strong: ban.reason, tone: 'plain' },
          ],
        }),
      ),
    },
    seconds: 10,
    open: (navigation) => navigation.replace('UserShadowBan'),
  },
} satisfies Record<string, News>;

export type NewsKind = keyof typeof kinds;
export const news: Record<NewsKind, News> = kinds;

export const ofRoom = (room: RoomInfo): Glance => ({
  id: room.id,
  account: room.id_user,
  picture: room.profile_img,
  name: room.pseudo,
  facts: [
    { text: room.subject, tone: 'plain' },
    room.dataUsers.length > 1 && { text: `${room.dataUsers.length} participants` },
  ],
});

export const ofFlagged = (user: StaffStats['registeredAFDatas'][number]): Glance => ({
  id: user.id,
  account: user.id,
  picture: user.profile_img,
  name: user.pseudo,
  facts: [{ text: user.nom }],
});

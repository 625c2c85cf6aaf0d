/*
 * Holds the words of the help as plain data, French and English side by side. Tuto.tsx walks
 * through helpPages and makes a tab and a scrolling page of each entry, and a row with an icon and
 * a text of each part. Tabs and pages are found by the same index, so the order of the array is
 * the order on the screen, and moving an entry moves both. The names FR and EN are those of the
 * app's languages: Tuto.tsx uses the current language directly as the name of the property to
 * read.
 */
import type { IconName } from '../../shared/ui/pictures/glyphs';

/**
 * Stars must come in pairs within each text. Tuto.tsx splits at every star and stresses each
 * second piece, so a star left alone would make all that follows it bold up to the next one, and a
 * star can't be shown as such. A text may begin with one: the empty piece before it keeps the
 * count right. The two languages needn't stress at the same place, as each is split by itself:
 * "private" stands in the middle of the English sentence, while its French counterpart opens it.
 * Within a page the icons must differ, since they are the keys of the rows.
 */
interface HelpPage {
  /**
   * The key has two uses: it tells the pages apart for React, and it finds the title of the tab
   * among the words of Tuto. A new page therefore needs its key in this union and a title under
   * the same name in the texts, in both languages.
   */
  key: 'home' | 'posts' | 'gigs' | 'profile' | 'messages' | 'events' | 'lives' | 'grades';
  /** Each with the sign that stands for it in the app; what stands between * is stressed. */
  parts: { icon: IconName; FR: string; EN: string }[];
}

/** What the help pages explain, in their order. */
export const helpPages: HelpPage[] = [
  {
    key: 'home',
    parts: [
      {
        icon: 'home',
        FR: "Ton fil a deux côtés. *Pour toi* réunit ce qui peut te plaire, *Récents* montre tout ce qui vient d'être publié.",
        EN: 'Your feed has two sides. *For you* gathers what you may like, *Recent* shows everything that has just been posted.',
      },
      {
        icon: 'gesture-tap',
        FR: '*Touche une réponse* pour voter\u00a0: les résultats apparaissent aussitôt. *Reste appuyé* sur un contenu pour voir tout ce que tu peux en faire.',
        EN: '*Tap an answer* to vote: the results appear at once. *Hold a post* to see everything you can do with it.',
      },
      {
        icon: 'pound',
        FR: '*Suis des hashtags* pour que ton fil te ressemble.',
        EN: '*Follow hashtags* to make the feed your own.',
      },
    ],
  },
  {
    key: 'posts',
    parts: [
      {
        icon: 'poll',
        FR: "*Un sondage* a de deux à six réponses. *Un duel de photos* en oppose jusqu'à quatre.",
        EN: '*A poll* has two to six answers. *A photo duel* sets up to four against each other.',
      },
      {
        icon: 'microphone',
        FR: '*Un post* dit ton avis, avec une photo, une vidéo, un GIF ou ta voix. Les autres réagissent avec les emojis que tu as choisis.',
        EN: '*A post* gives your opinion, with a photo, a video, a GIF or your voice. Others react with the emojis you picked.',
      },
      {
        icon: 'incognito',
        FR: "Tu peux publier *anonymement*\u00a0: ton nom n'apparaît nulle part.",
        EN: 'You can post *anonymously*: your name shows nowhere.',
      },
    ],
  },
  {
    key: 'gigs',
    parts: [
      {
        icon: 'hand-coin',
        FR: '*Les Doro* sont la monnaie de Rozider. Tu en gagnes en jouant, en participant aux événements et en invitant tes amis.',
        EN: "*Doro* are Rozider's currency. You earn them by playing, joining events and inviting friends.",
      },
      {
        icon: 'treasure-chest',
        FR: 'Ils ouvrent des *coffres*, et achètent des *badges*, des *chapeaux* et des *couleurs*.',
        EN: 'They open *chests*, and buy *badges*, *hats* and *colours*.',
      },
    ],
  },
  {
    key: 'profile',
    parts: [
      {
        icon: 'account-circle',
        FR: 'Ton profil montre tes contenus, tes badges et ta musique. *Touche ta photo* en bas à droite pour le modifier.',
        EN: 'Your profile shows your posts, badges and music. *Tap your picture* at the bottom right to edit it.',
      },
      {
        icon: 'lock',
        FR: '*En privé*, seuls les abonnés que tu acceptes voient ce que tu publies.',
        EN: 'When it is *private*, only followers you accept see what you post.',
      },
    ],
  },
  {
    key: 'messages',
    parts: [
      {
        icon: 'message-text',
        FR: 'Écris à tes amis, envoie-leur des *vocaux*, des *photos* et des *GIF*, ou *appelle-les*.',
        EN: 'Write to your friends, send them *voice messages*, *photos* and *GIFs*, or *call them*.',
      },
      {
        icon: 'shield-account',
        FR: "Dans les *réglages*, tu choisis qui peut t'écrire et t'appeler.",
        EN: 'In the *settings* you choose who may write to you and call you.',
      },
    ],
  },
  {
    key: 'events',
    parts: [
      {
        icon: 'calendar-star',
        FR: "Salon de nuit, concours photo, quizz de la semaine… Un événement qui commence s'affiche *en haut de ton fil*.",
        EN: 'Night room, photo contest, quiz of the week… An event that begins shows *at the top of your feed*.',
      },
      {
        icon: 'trophy',
        FR: '*Les meilleurs* gagnent des Doro, des badges et des grades.',
        EN: '*The best* win Doro, badges and grades.',
      },
    ],
  },
  {
    key: 'lives',
    parts: [
      {
        icon: 'access-point',
        FR: 'Dans un live, on parle, on joue et on vote en direct. *Demande la parole* pour monter sur scène.',
        EN: 'In a live room people talk, play and vote as it happens. *Ask to speak* to get on stage.',
      },
    ],
  },
  {
    key: 'grades',
    parts: [
      {
        icon: 'crown',
        FR: '*Premium*, *Detective* et *V.I.P* ouvrent des fonctions en plus, comme savoir qui a visité ton profil.',
        EN: '*Premium*, *Detective* and *V.I.P* open extra features, such as seeing who visited your profile.',
      },
    ],
  },
];

import { section } from '../../shared/words/texts';

export const UserShowAnswersDetective = section(
  {
    seen2: 'Vue|Vues',
    reactions: 'Réaction|Réactions',
    uniqView: 'personne a vu ce contenu|personnes ont vu ce contenu',
    seen: 'vue|vues',
    lastViews: 'Dernières vues',
    hidden: 'Masqué',
    noSee: "Personne n'a encore vu ce contenu",
    functionUnlock: 'Qui regarde ce contenu\u00a0?',
    functionUnlockDesc: 'Découvre qui est passé par là, et qui revient sans cesse',
    detective: 'Devenir Detective',
    pay: 'Débloquer',
    access: 'Tu vois maintenant qui a regardé ce contenu',
    answerHidden: 'Réponse masquée',
    discover: 'Découvrir',
    noUser: "Personne n'a encore répondu",
  },
  {
    seen2: 'View|Views',
    reactions: 'Reaction|Reactions',
    uniqView: 'person saw this post|people saw this post',
    seen: 'view|views',
    lastViews: 'Latest views',
    hidden: 'Hidden',
    noSee: 'Nobody has seen this post yet',
    functionUnlock: 'Who’s looking at this post?',
    functionUnlockDesc: 'Find out who came by, and who keeps coming back',
    detective: 'Become a Detective',
    pay: 'Unlock',
    access: 'You can now see who has looked at this post',
    answerHidden: 'Hidden answer',
    discover: 'Discover',
    noUser: 'Nobody has answered yet',
  },
);

/** The sheet that reveals one voter's answer, and the one that tells of it. */
export const SeeAnswer = section(
  {
    seeResponse: 'La réponse de',
    seeAnswer: 'Envie de savoir ce que répond',
    seeAnswer2: 'Découvre-le tout de suite',
    seeAnswerBtn: 'Voir la réponse',
    chossedAnswer: 'La réponse de',
    noGigs: "😔 Tu n'as pas assez de Doro pour voir la réponse de",
    seeOther: 'Qui a répondu quoi\u00a0?',
    seeOtherDesc: "Reste appuyé sur le nom d'un membre pour découvrir la réponse qu'il a choisie",
  },
  {
    seeResponse: 'Answer from',
    seeAnswer: 'Want to see the answer from',
    seeAnswer2: 'Find out right away',
    seeAnswerBtn: 'See the answer',
    chossedAnswer: 'Answer from',
    noGigs: "😔 You don't have enough Doro to see the answer from",
    seeOther: 'Who answered what?',
    seeOtherDesc: "Press and hold a member's name to find out which answer they chose",
  },
);

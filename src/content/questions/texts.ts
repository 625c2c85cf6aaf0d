import { section } from '../../shared/words/texts';

export const QuestionsReceived = section(
  {
    receivedQuestion: 'Reçues',
    questionAskedTitle: 'Posées',

    receiveFriend: 'Reçois des questions anonymes',
    receiveFriendDesc: 'Partage ton lien en story, tes amis se lâchent',
    questionsDesc: 'Ces questions attendent ta réponse',
    noReceived: 'Aucune question en attente',
    noReceivedDesc: 'Partage ton lien en story pour que tes amis te posent les leurs',
    answeredQuestions: 'Mes réponses',

    askRandom: 'Poser une question au hasard',
    noAsked: "Tu n'as encore rien demandé",
    noAskedDesc: 'Lance une question au hasard, ou pose la tienne depuis un profil',
    waiting: 'réfléchit encore…',

    answerTo: 'Répondre à',
    answered: 'Tu as répondu à',
    reportQst: 'Cette question semble déplacée. Tu veux la signaler\u00a0?',
    yes: 'Oui, signaler',
    no: 'Non, répondre',
    reported: "C'est signalé, tu ne la verras plus",
    reportedQuestion: 'Question signalée, merci',
    deletedQuestion: 'Question supprimée',
    shareStory: 'Partager en story',

    sendQuestion: 'Une question au hasard',
    sendQuestionDesc: 'Elle part chez plusieurs membres choisis au hasard',
    askQuestionPlaceholder: 'Ta question...',
    writeQuestion: 'Écris ta question',
    receivedQst: 'membres ont reçu ta question',
    receivedQstOne: 'membre a reçu ta question',
    receivedQstNone: "Personne n'est disponible pour le moment, réessaie plus tard",

    howCopy: 'Coller ton lien sur',
    stepCopy: "Partage l'image\u00a0: ton lien est déjà copié",
    stepSticker: 'Sur ta story, ajoute un sticker Lien',
    stepSnapLink: 'Sur ton snap, touche le trombone',
    stepPaste: "Colle le lien, et c'est parti",
    shareTitle: 'Partager mon lien',
    share: 'Pose-moi une question',
    linkCopied: 'Lien copié\u00a0: colle-le sur ta story',

    askAno: 'Pose-moi une question anonyme',
    copyHere: 'Colle ton lien ici',
    servicies: 'Je réponds à tout sur Rozider',
  },
  {
    receivedQuestion: 'Received',
    questionAskedTitle: 'Asked',

    receiveFriend: 'Get anonymous questions',
    receiveFriendDesc: 'Share your link in a story and let your friends go wild',
    questionsDesc: 'These questions are waiting for your answer',
    noReceived: 'No questions waiting',
    noReceivedDesc: 'Share your link in a story so that your friends can ask theirs',
    answeredQuestions: 'My answers',

    askRandom: 'Ask a random question',
    noAsked: "You haven't asked anything yet",
    noAskedDesc: 'Throw a question at random, or ask yours from a profile',
    waiting: 'is still thinking…',

    answerTo: 'Answer',
    answered: 'You answered',
    reportQst: 'This question looks out of line. Do you want to report it?',
    yes: 'Yes, report it',
    no: 'No, answer it',
    reported: "Reported, you won't see it again",
    reportedQuestion: 'Question reported, thank you',
    deletedQuestion: 'Question deleted',
    shareStory: 'Share in a story',

    sendQuestion: 'A random question',
    sendQuestionDesc: 'It goes to several members picked at random',
    askQuestionPlaceholder: 'Your question...',
    writeQuestion: 'Write your question',
    receivedQst: 'members received your question',
    receivedQstOne: 'member received your question',
    receivedQstNone: 'Nobody is around right now, try again later',

    howCopy: 'Paste your link on',
    stepCopy: 'Share the picture: your link is already copied',
    stepSticker: 'On your story, add a Link sticker',
    stepSnapLink: 'On your snap, tap the paper clip',
    stepPaste: 'Paste the link, and off it goes',
    shareTitle: 'Share my link',
    share: 'Ask me a question',
    linkCopied: 'Link copied: paste it on your story',

    askAno: 'Ask me an anonymous question',
    copyHere: 'Paste your link here',
    servicies: 'I answer everything on Rozider',
  },
);

/** The sheet that opens on another member's profile. */
export const AskMember = section(
  {
    askYourQuestion: 'Pose ta question à',
    anonymousDesc: 'Ton nom reste secret',
    namedDesc: 'Ton nom sera visible',
    noReceiveAnonymous: "Ce membre n'accepte pas les questions anonymes",
    questionSended: "Ta question est partie, plus qu'à attendre la réponse",
  },
  {
    askYourQuestion: 'Your question for',
    anonymousDesc: 'Your name stays secret',
    namedDesc: 'Your name will be shown',
    noReceiveAnonymous: "This member doesn't take anonymous questions",
    questionSended: 'Your question is on its way: now wait for the answer',
  },
);

/** The sheet that reveals who asked. */
export const DiscoverAsker = section(
  {
    discover: "Découvre l'anonyme derrière la question",
    discoverBtn: 'Découvrir',
    noGigs: "😔 Tu n'as pas assez de Doro pour découvrir l'anonyme",
    asked: 'a demandé',
    seeProfile: 'Voir son profil',
  },
  {
    discover: 'Discover the anonymous behind the question',
    discoverBtn: 'Discover',
    noGigs: "😔 You don't have enough Doro to discover the anonymous",
    asked: 'asked',
    seeProfile: 'See his profile',
  },
);

import { section } from '../../shared/words/texts';
import { StartUp } from './firstTexts';

export const Update = section(
  {
    title: "Une nouvelle version t'attend",
    desc: 'Mets Rozider à jour sur',
    appStore: "l'App Store",
    playStore: 'le Play Store',
    desc2: 'pour continuer\u00a0: celle-ci est trop ancienne.',
    update: 'Mettre à jour',
    lookFor: 'Cherche Rozider sur',
  },
  {
    title: 'A new version is waiting',
    desc: 'Update Rozider on',
    appStore: 'the App Store',
    playStore: 'the Play Store',
    desc2: 'to carry on: this one is too old.',
    update: 'Update',
    lookFor: 'Look for Rozider on',
  },
);

export const TermsUpdated = section(
  {
    title: 'Nos règles ont changé',
    terms: 'Nous avons mis à jour',
    policy: 'notre politique de confidentialité',
    policy2: "nos conditions d'utilisation",
    policy3: "nos conditions d'utilisation et notre politique de confidentialité",
    terms2: 'Prends un instant pour les lire, puis accepte-les pour continuer.',
    termsOfUse: "Lire les conditions d'utilisation",
    policies: 'Lire la politique de confidentialité',
    accept: "J'accepte",
  },
  {
    title: 'Our rules have changed',
    terms: 'We have updated',
    policy: 'our privacy policy',
    policy2: 'our terms of use',
    policy3: 'our terms of use and our privacy policy',
    terms2: 'Take a moment to read them, then accept them to carry on.',
    termsOfUse: 'Read the terms of use',
    policies: 'Read the privacy policy',
    accept: 'I accept',
  },
);

export const AgeRequired = section(
  {
    title: 'Age requis\u00a0!',
    desc: 'Pour continuer à utiliser Rozider, tu dois renseigner ta date de naissance',
    validate: 'Valider',
    placeholder: 'Jour-Mois-Année',
  },
  {
    title: 'Age required!',
    desc: 'To keep using Rozider, please enter your date of birth',
    validate: 'Confirm',
    placeholder: 'Jour-Mois-Année',
  },
);

export const PseudoRequired = section(
  {
    title: 'Choisis un nouveau pseudo',
    desc: 'ton pseudo doit changer. Cette fois, le changement est offert.',
    validate: 'Valider',
    newPseudo: 'Nouveau pseudo',
  },
  {
    title: 'Choose a new username',
    desc: 'your username has to change. This time it is free.',
    validate: 'Confirm',
    newPseudo: 'Nouveau pseudo',
  },
);

export const PasswordUpdate = section(
  {
    title: 'Change ton mot de passe',
    desc1: "Ton mot de passe n'est plus assez sûr.",
    desc2: "Choisis-en un que tu n'utilises nulle part ailleurs.",
    desc3: 'Tes autres appareils seront déconnectés.',
    newPassword: 'Nouveau mot de passe',
    confirmPassword: 'Confirmation mot de passe',
  },
  {
    title: 'Change your password',
    desc1: 'Your password is no longer safe enough.',
    desc2: "Choose one you don't use anywhere else.",
    desc3: 'Your other devices will be signed out.',
    newPassword: 'Nouveau mot de passe',
    confirmPassword: 'Confirmation mot de passe',
  },
);

export const UserVerification = section(
  {
    checking: 'Vérification',
    blockedAccount:
      "Ton compte est en pause le temps de vérifier ton identité. Une photo de ta carte d'identité suffit.",
    blockedAccount2:
      "Ton compte est en pause le temps de vérifier que c'est bien toi. Un selfie suffit.",
    verifInfo: 'La photo précédente a été refusée. Reprends ta carte en entier, à la lumière.',
    verifInfo2: 'La photo précédente a été refusée. Reprends un selfie, visage bien éclairé.',
    msgAdmin: "Message de l'équipe\u00a0:",
    takePhoto: "Prends ta carte d'identité en photo",
    takePhoto2: 'Prends un selfie',
    takePhoto3: "Ouvrir l'appareil photo",
    verifying: "C'est reçu\u00a0! Nous vérifions ta photo, reviens un peu plus tard.",
    refused: 'Ta vérification a été refusée.',
    deleteAccount: 'Supprimer mon compte',
    deletedAccount: 'Ton compte a été supprimé',
    confirmDelete: 'Supprimer ton compte\u00a0?',
    confirmDeleteDesc: "Tout sera perdu\u00a0: contenus, messages, abonnés. C'est définitif.",
    tryAgain: 'Actualiser',
  },
  {
    checking: 'Verification',
    blockedAccount:
      'Your account is on hold while we check your identity. A photo of your ID card is enough.',
    blockedAccount2: "Your account is on hold while we check that it's you. A selfie is enough.",
    verifInfo: 'The last photo was refused. Show the whole card, in good light.',
    verifInfo2: 'The last photo was refused. Take a selfie with your face in good light.',
    msgAdmin: 'Message from the team:',
    takePhoto: 'Take a photo of your ID card',
    takePhoto2: 'Take a selfie',
    takePhoto3: 'Open the camera',
    verifying: "Got it! We're checking your photo. Come back a little later.",
    refused: 'Your verification was refused.',
    deleteAccount: 'Delete my account',
    deletedAccount: 'Your account has been deleted',
    confirmDelete: 'Delete your account?',
    confirmDeleteDesc: "You'll lose everything for good: posts, messages, followers.",
    tryAgain: 'Refresh',
  },
);

export const WindowMaintenance = section(
  {
    ...StartUp.FR,
    follow: 'Abonne toi à notre',
    moreInfos: "pour plus d'infos",
    maintenance: 'Rozider est toujours en maintenance...',
    seeU: 'A bientôt',
    maintenance2: 'Maintenance en cours',
    desc: 'Nous sommes actuellement en train de resserer quelques boulons, merci de revenir dans quelques minutes',
    retry: 'Réessayer',
    waitingChat: "Chat d'attente",
    online: 'en ligne',
    quiet: 'Dis bonjour à ceux qui attendent aussi 👋',
    msg: 'Entre ton message',
  },
  {
    ...StartUp.EN,
    follow: 'Follow us on',
    moreInfos: 'for more infos',
    maintenance: 'Rozider is still under maintenance...',
    seeU: 'See you soon',
    maintenance2: 'Maintenance in progress',
    desc: 'We are currently tightening some bolts, please come back in a few minutes',
    retry: 'Try again',
    waitingChat: 'Waiting chat',
    online: 'online',
    quiet: 'Say hi to the others who are waiting 👋',
    msg: 'Enter your message',
  },
);

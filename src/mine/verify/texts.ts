import { section } from '../../shared/words/texts';

export const ProfileVerification = section(
  {
    validated: 'est vérifié·e',
    validatedDesc:
      'L’équipe a comparé un selfie et une pièce d’identité : la photo de profil montre bien',
    verifyMyProfile: 'Vérifier mon profil',

    verifyHisProfile: 'Montre que c’est bien toi',
    verifyDesc1: 'Ton profil portera la coche des profils vérifiés.',
    selfie: 'Un selfie',
    idCard: 'Une pièce d’identité',
    team: 'L’équipe compare',
    startVerif: 'Commencer',
    startVerifBtn: 'Deux minutes suffisent',
    needPP: 'Ajoute d’abord une photo de profil où l’on voit ton visage',

    averts: 'C’est bien toi sur cette photo ?',
    avertsDesc: 'L’équipe la compare à ton selfie. Si on ne t’y reconnaît pas, change-la d’abord.',
    continue: 'Oui, continuer',

    step: 'Étape',
    takeSelfie: 'Regarde l’objectif, en pleine lumière, sans lunettes ni filtre.',
    takeSelfieBtn: 'Prendre un selfie',
    iddCard: 'Pièce d’identité',
    iddCardDesc: 'Carte, passeport ou permis : le nom, la date et la photo doivent se lire.',
    takePhoto: 'Photographier ma pièce',
    avertRGPD:
      'Les deux photos ne servent qu’à cette vérification. Elles ne restent pas sur ton téléphone.',
    cameraClosed: 'Autorise l’accès à l’appareil photo dans les réglages',

    checking: 'L’équipe regarde tes photos',
    checkingDesc: 'Tu recevras une notification dès qu’elle aura répondu.',
    accountVerified: 'Ton profil est vérifié',
    accountVerifiedDesc: 'Les autres voient la coche à côté de ton nom.',
    verifyRefused: 'Ta demande est refusée',
    reason: 'Raison :',
    restartVerif: 'Recommencer',
  },
  {
    validated: 'is verified',
    validatedDesc: 'The team compared a selfie and an ID document: the profile picture does show',
    verifyMyProfile: 'Verify my profile',

    verifyHisProfile: 'Show that it is really you',
    verifyDesc1: 'Your profile will show the tick of verified profiles.',
    selfie: 'A selfie',
    idCard: 'An ID document',
    team: 'The team compares',
    startVerif: 'Start',
    startVerifBtn: 'It takes two minutes',
    needPP: 'First add a profile picture that shows your face',

    averts: 'Is this really you?',
    avertsDesc:
      'The team compares it with your selfie. If you can’t be recognised, change it first.',
    continue: 'Yes, go on',

    step: 'Step',
    takeSelfie: 'Look into the camera, in good light, without glasses or filter.',
    takeSelfieBtn: 'Take a selfie',
    iddCard: 'ID document',
    iddCardDesc:
      'ID card, passport or driving licence: the name, date and picture must be readable.',
    takePhoto: 'Take a photo of my ID',
    avertRGPD: 'Both photos are only used for this check. They don’t stay on your phone.',
    cameraClosed: 'Allow the camera in the settings',

    checking: 'The team is looking at your photos',
    checkingDesc: 'You will get a notification as soon as they have answered.',
    accountVerified: 'Your profile is verified',
    accountVerifiedDesc: 'Others see the tick beside your name.',
    verifyRefused: 'Your request was refused',
    reason: 'Reason:',
    restartVerif: 'Start again',
  },
);

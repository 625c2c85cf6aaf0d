import { section } from '../../shared/words/texts';

const about =
  'Ajoute un effet sonore dans ta réponse que les autres utilisateurs pourront entendre. Certains effets sont déblocables avec les points gagnés en live, d’autres sont exclusifs aux membres Premium ou au grade Détective.';

export const SoundBox = section(
  {
    soundEffects: 'Effets sonores',
    myDidoRizire: 'Mes DidoRizire\u00a0:',
    about,
    use: 'Utiliser',
    buy: 'Acheter',
    reserved: 'Réservé',
    listen: 'Écouter',
    stop: 'Arrêter',
    noSounds: 'Pas encore de son à écouter',
  },
  {
    soundEffects: 'Sound effects',
    myDidoRizire: 'My DidoRizire:',
    about,
    use: 'Use',
    buy: 'Buy',
    reserved: 'Reserved',
    listen: 'Listen',
    stop: 'Stop',
    noSounds: 'No sounds to hear yet',
  },
);

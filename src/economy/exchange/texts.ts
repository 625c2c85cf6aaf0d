import { section } from '../../shared/words/texts';

export const DidoRizireConvert = section(
  {
    received: 'reçus',
    desc: 'Entre le nombre de DidoRizire que tu souhaites échanger contre des Doro. Tu dois au moins échanger 1000 DidoRizire',
    desc2: 'Taux de change : DidoRizire / 5',
    getGigs: 'Obtenir',
    number: 'Nombre',
    required: 'Grade V.I.P requis !',
    vip: 'Seuls les membres V.I.P peuvent convertir leurs DidoRizire en Doro.',
  },
  {
    received: 'received',
    desc: 'Enter the number of DidoRizire you want to exchange for Doro. You must redeem at least 1000 DidoRizire',
    desc2: 'Exchange rate: DidoRizire / 5',
    getGigs: 'Get',
    number: 'Number',
    required: 'V.I.P grade required!',
    vip: 'Only V.I.P members can convert their DidoRizire into Doro.',
  },
);

export const PromoteContent = section(
  {
    promote: 'Mets ton contenu en avant',
    promoteDesc: 'Il apparaîtra en tête du fil d’actualité, et bien plus de monde le verra.',
    highlight: 'Mettre en avant',
    boosts: 'TovreBoost|TovreBoost',
    free: 'Gratuit avec',
    promotedContent: 'Ton contenu est mis en avant !',
  },
  {
    promote: 'Promote your post',
    promoteDesc: 'It shows at the top of the feed, where many more people see it.',
    highlight: 'Promote',
    boosts: 'TovreBoost|TovreBoosts',
    free: 'Free with',
    promotedContent: 'Your post is promoted!',
  },
);

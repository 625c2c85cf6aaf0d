import { section } from '../../shared/words/texts';

export const UserBanContest = section(
  {
    suspendedAccountDesc1: 'ton compte a été suspendu pour la raison suivante :',
    rules: 'Relire les règles',
    suspendedDef: 'Suspension définitive',
    suspendedUntil: 'Suspendu jusqu’au',
    oldAvert: 'Tes avertissements',
    reason: 'Explique-nous pourquoi tu contestes',
    desc: 'Tu penses que c’est une erreur ? Tu peux faire une réclamation, une seule fois : l’équipe la lira et te répondra ici.',
    risk: 'Si elle est refusée, ta suspension devient définitive.',
    contest: 'Faire une réclamation',
    contestDesc: 'Ta réclamation attend sa réponse',
    contestRefused: 'Ta réclamation a été refusée',
    answer: 'Raison :',
    minLength: 'Dis-nous en un peu plus',
    asked: 'Ta réclamation a été envoyée',
    go: 'Salon des membres suspendus',
    lifted: 'Ton compte n’est plus suspendu',
  },
  {
    suspendedAccountDesc1: 'your account has been suspended for the following reason:',
    rules: 'Read the rules again',
    suspendedDef: 'Suspended for good',
    suspendedUntil: 'Suspended until',
    oldAvert: 'Your warnings',
    reason: 'Tell us why you appeal',
    desc: 'Do you think this is a mistake? You can appeal, once only: the team reads it and answers here.',
    risk: 'If it is refused, you will be suspended for good.',
    contest: 'Appeal',
    contestDesc: 'Your appeal waits for its answer',
    contestRefused: 'Your appeal has been refused',
    answer: 'Reason:',
    minLength: 'Tell us a bit more',
    asked: 'Your appeal has been sent',
    go: 'Room of suspended members',
    lifted: 'Your account is no longer suspended',
  },
);

export const UserBanChat = section(
  {
    banned: 'Comptes suspendus',
    bannedFor: 'Raison :',
    online: 'en ligne',
    sendMsg: 'Écris un message',
    quiet: 'Personne n’a encore écrit',
    quietDesc: 'L’équipe lit ce salon. Dis bonjour !',
  },
  {
    banned: 'Suspended accounts',
    bannedFor: 'Reason:',
    online: 'online',
    sendMsg: 'Write a message',
    quiet: 'Nobody has written yet',
    quietDesc: 'The team reads this room. Say hello!',
  },
);

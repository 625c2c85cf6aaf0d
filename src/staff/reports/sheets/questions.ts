/** What the team can ask a reporter. The service knows them by their places, and sends its own words. */
export const questions = [
  {
    title: 'Signalement de message',
    text: "Nous aurions besoin d'informations supplémentaires pour traiter ce signalement. S'il s'agit d'un message inapproprié, tu peux le signaler en maintenant ton doigt dessus.",
  },
  {
    title: 'Contenu inapproprié non spécifié',
    text: "Pour nous permettre d'agir rapidement, pourrais-tu fournir des informations supplémentaires sur le contenu en question ? Chaque détail compte.",
  },
  {
    title: 'Signalement de groupe ou de page problématique',
    text: "Merci d'avoir signalé un groupe ou une page problématique. Pour mieux comprendre la situation, pourrais-tu nous fournir des informations supplémentaires sur ce qui t'a dérangé ?",
  },
  {
    title: "Signalement d'une image inappropriée",
    text: "Ton signalement concernant une image inappropriée a été reçu. Afin que nous puissions prendre les mesures appropriées, pourrais-tu nous indiquer quel aspect de l'image te semble problématique ?",
  },
];

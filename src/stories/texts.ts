import { section } from '../shared/words/texts';

export const StoriesShow = section(
  {
    unfound: 'Story introuvable...',
    noStory: 'Aucune story à afficher',
    fromGalery: 'Depuis la galerie',
    unplayable: 'Impossible de lire cette vidéo...',

    next: 'Story suivante',
    previous: 'Story précédente',
    options: 'Options de la story',
    reactions: 'Réagir',
    views: 'Vues',
    vote: 'vote',

    answer: 'Répondre...',
    reacted: 'Envoyé !',
    error: 'Les vues de cette story ne sont pas encore là',
    error2: 'Impossible de supprimer cette story, réessaie plus tard',
    storyDeleted: 'Story supprimée',

    myStory: 'Ma story',
    deleteStory: 'Supprimer cette story',
    editStory: 'Modifier',
    removeStory: 'Retirer de mon profil',

    '{timide}': 'Timide',
    '{content}': 'Content',
    '{amoureux}': 'Amoureux',
    '{triste}': 'Triste',
    '{fire}': 'En feu',
    '{like}': "J'aime",
  },
  {
    unfound: 'Story not found...',
    noStory: 'No story to show',
    fromGalery: 'From the gallery',
    unplayable: 'This video can’t be played...',

    next: 'Next story',
    previous: 'Previous story',
    options: 'Story options',
    reactions: 'React',
    views: 'Views',
    vote: 'vote',

    answer: 'Reply...',
    reacted: 'Sent!',
    error: 'The views of this story aren’t here yet',
    error2: 'This story can’t be deleted, try again later',
    storyDeleted: 'Story deleted',

    myStory: 'My story',
    deleteStory: 'Delete this story',
    editStory: 'Edit',
    removeStory: 'Remove from my profile',

    '{timide}': 'Shy',
    '{content}': 'Happy',
    '{amoureux}': 'In love',
    '{triste}': 'Sad',
    '{fire}': 'On fire',
    '{like}': 'Like',
  },
);

export const StoriesViewShow = section(
  {
    oneView: 'vue sur la story',
    manyViews: 'vues sur la story',
    noViews: "Personne n'a encore vu cette story",
    functionBlockedDesc:
      'Pour découvrir qui a vu ta story, obtiens le grade Detective, ou dévoile seulement cette story.',
    obtainDetective: 'Obtenir le grade Detective',
    pay: 'Dévoiler pour',
    forThisStory: 'Pour cette story uniquement',
    revealed: 'Tu peux à présent découvrir les vues de cette story !',
  },
  {
    oneView: 'story view',
    manyViews: 'story views',
    noViews: 'Nobody has seen this story yet',
    functionBlockedDesc:
      'To find out who saw your story, get the Detective grade, or reveal this story only.',
    obtainDetective: 'Get the Detective grade',
    pay: 'Reveal for',
    forThisStory: 'For this story only',
    revealed: 'Tu peux à présent découvrir les vues de cette story !',
  },
);

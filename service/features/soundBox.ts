/*
 * Lists the sound effects and sells them. A purchase checks the catalogue, then ownership, then
 * the balance, and changes the member only once all three pass.
 */
import type { Feature } from '../feature';
import { refuse } from '../feature';
import { sounds } from '../world/catalogues';
import { soundRecords } from '../records/sounds';

/** Sound effects for comments and replies. */
export const soundBox: Feature = {
  members: {
    '/app/contents/lives/tovreLiveShow.php?getOnlySounds': ({ here, member }) => ({
      statusCode: 1,
      sounds: soundRecords(here),
      soundsUser: member.sounds,
    }),

    '/app/contents/lives/tovreLiveActions.php?buySound'({ fields, member }) {
      // Sounds of another type get the same refusal as unknown numbers.
      const sound = sounds.find(({ id, type }) => id === fields.number('soundID') && type === 1);
      if (!sound) return refuse(404, 'Ce son n’est pas en vente', 'This sound is not for sale');
      if (member.sounds.includes(sound.id)) {
        return refuse(4, 'Tu as déjà ce son', 'You already own this sound');
      }
      // A balance equal to the cost is enough: 10 for a sound of 10 leaves 0.
      if (member.didoRizire < sound.cost) {
        return refuse(5, 'Tu n’as pas assez de DidoRizire', 'Not enough DidoRizire');
      }
      member.didoRizire -= sound.cost;
      member.sounds.push(sound.id);
      return undefined;
    },
  },
};

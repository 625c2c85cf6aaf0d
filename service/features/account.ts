/*
 * Maps paths to small handlers that read or change one signed-in member. A handler gets the member
 * and the sent fields, checks them where a value can be wrong, and writes straight to the member
 * object, which is shared with the rest of the world. Where it may refuse, its own writes to the
 * member come after the refusal, so the order of the checks matters.
 */
import { throwAway } from '../closedMedias';
import type { Call, Feature } from '../feature';
import { badPhoto, refuse } from '../feature';
import { keepFile } from '../medias';
import { birthDateIn, changeBirthDate } from '../staff/ages';
import { pay } from '../trades';
import { cities } from '../world/catalogues';
import { plain } from '../world/texts';

/** What the gates and the first steps ask of a member, and their small settings. */
export const account: Feature = {
  members: {
    '/app/users/userParams.php?type=userUpdateTerms'({ member }) {
      member.gates.terms = 0;
    },

    '/app/users/userParams.php?type=birthdate': setBirthDate,

    '/app/users/userParams.php?type=city'({ member, fields }) {
      // The text must equal a catalogue entry exactly, accents and capitals included. The search
      // for cities below hands out those same strings.
      if (!cities.includes(fields.text('value'))) {
        return refuse(2, 'Choisis une ville de la liste', 'Choose a city from the list');
      }
      member.city = fields.text('value');
      return undefined;
    },

    '/app/users/userParams.php?type=sex'({ member, fields }) {
      // Whatever isn't exactly 'F' is stored as 'H'; nothing is refused here.
      member.sex = fields.text('value') === 'F' ? 'F' : 'H';
    },

    '/app/users/userParams.php?type=profileImg'({ member, files, world }) {
      const picture = keepFile(world, files.profileImg, 'users/avatars');
      if (!picture?.startsWith('image')) {
        return badPhoto();
      }
      member.picture = picture;
      return { statusCode: 1, returnedValue: picture };
    },

    '/app/users/userParams.php?type=setPopup'({ member, fields }) {
      member.popups.add(fields.number('value'));
    },

    '/app/users/userParams.php?type=userHomeCat'({ member, fields }) {
      member.feedMode = fields.number('value');
    },

    '/app/users/userParams.php?type=userToken'({ member, fields, world }) {
      const pushToken = fields.text('value');
      // Who was signed in on this phone before is no longer told of anything there.
      for (const other of world.members.values()) {
        // The loop meets the member too, so the new token is set after it. Set before, it would be
        // wiped at once. In the end one member at most holds this token.
        if (other.pushToken === pushToken) other.pushToken = null;
      }
      member.pushToken = pushToken;
    },

    // Free of charge while the team itself asks for another name.
    '/app/economy/gigsActions.php?action=setNewPseudo'(call) {
      const { member, fields, world } = call;
      const pseudo = fields.text('newPseudo').trim();
      const price = member.gates.username ? 0 : 250;
      // Without the u flag, \w means ASCII letters, digits and underscore, so 'zoé' is refused
      // while ' zoe ', trimmed to three characters, passes.
      if (!/^[\w.-]{3,15}$/.test(pseudo)) {
        return refuse(
          2,
          'Ton pseudo doit faire 3 à 15 caractères, sans espace ni accent',
          'Your username needs 3 to 15 characters, without blanks or accents',
        );
      }
      // Stands before the payment, so that a taken name costs nothing.
      if (world.memberNamed(pseudo)) {
        return refuse(3, 'Ce pseudo est déjà pris', 'This username is taken');
      }
      const refusal = pay(call, price);
      if (refusal) return refusal;
      member.pseudo = pseudo;
      // Closes the gate that made this change free: the next one costs 250 again.
      member.gates.username = false;
      return undefined;
    },

    '/app/users/userVerifications.php?showPage'({ member }) {
      const { verification } = member.gates;
      if (!verification) return refuse(2, 'Ton compte est vérifié', 'Your account is verified');
      return {
        statusCode: 1,
        verificationStatus: verification.status,
        verifType: verification.type,
        msgAdmin: verification.message,
      };
    },

    '/app/users/userVerifications.php'({ member, files, world }) {
      const photo = keepFile(world, files.photoData, 'admin/identity_media');
      if (!photo) {
        return badPhoto();
      }
      const { verification } = member.gates;
      if (!verification) return undefined;
      // Must come before the assignment, after which `verification.photo` would be the new picture
      // and that one would be thrown away.
      throwAway(world, 'admin/identity_media', verification.photo);
      // Changes the object that the gates hold, so the page above shows status 3 from now on; type
      // and message stay.
      Object.assign(verification, { status: 3, photo });
      return undefined;
    },

    '/app/utils/reviewApp.php'({ member, fields }) {
      if (fields.flag('review') && !member.hasReviewedApp) member.gigs += 100;
      member.hasReviewedApp = true;
    },

    '/app/users/userClickAd.php'() {},

    '/app/utils/getCity.php'({ fields }) {
      const searchedText = fields.text('value');
      // Both sides go through `plain`, so they are compared in the same form. The id below is the
      // place in the whole catalogue plus one, not in the matches, and so doesn't depend on what
      // was typed.
      const found = cities.filter((city) => plain(city).startsWith(plain(searchedText)));
      return {
        statusCode: 1,
        searchedText,
        cities: found.map((city) => ({ id: cities.indexOf(city) + 1, city })),
      };
    },
  },
};

function setBirthDate({ member, fields, world }: Call) {
  const date = birthDateIn(fields.text('value'));
  // What isn't a string is no date but the reply to give.
  if (typeof date !== 'string') return date;
  changeBirthDate(world, member, date);
  return undefined;
}

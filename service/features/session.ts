/*
 * Lets people sign in, register, reset or change a password, and leave. Handlers under `open` take
 * calls without a member and find the person from the fields; those under `members` receive one. A
 * reset takes three calls: sendToken stores a code, checkToken confirms it, and setPassword checks
 * it again and uses it up. Logging in, registering and changing the password each end with a fresh
 * session token, whereas a reset gives none.
 */
import { randomInt } from 'node:crypto';
import type { Feature, OpenCall, Refusal } from '../feature';
import { refuse } from '../feature';
import { deleteMember, endSessions } from '../records/leaving';
import { isEmail } from '../records/members';
import { refer } from '../records/referrals';
import { recordOf } from '../relays';
import { isBannedAddress } from '../staff/addresses';
import { isPassword, keepPassword, keepToken } from '../world/passwords';
import { perWorld } from '../world/perWorld';
import { newMember } from '../world/create';
import { nameOf } from '../world/texts';
import type { Member } from '../world/types';
import type { World } from '../world/world';

/** Codes sent by e-mail to set a new password, and how often another one was tried. */
const codes = perWorld(() => new Map<number, { code: string; misses: number }>());

export const session: Feature = {
  open: {
    '/app/auth/login.php'(call) {
      const { fields, world } = call;
      const member = world.memberNamed(fields.text('username'));
      // With a provider, the password field carries the provider's token, and its e-mail has to
      // equal the username as typed.
      const isRight = hasProvider(fields.text('loginType'))
        ? !!member && emailIn(fields.text('password'), call) === fields.text('username')
        : !!member && isPassword(fields.text('password'), member.password);
      // An unknown name and a wrong password get the same answer.
      if (!member || !isRight) {
        return refuse(2, 'Pseudo ou mot de passe incorrect', 'Wrong username or password');
      }
      if (isBannedAddress(world, member)) {
        return refuse(5, 'Cette connexion est bannie', 'This connection is banned');
      }
      if (world.switches.needCaptcha && !hasProvider(fields.text('loginType'))) {
        if (isMissing(fields.text('token'))) {
          return refuse(3, 'Valide le captcha pour continuer', 'Solve the captcha to go on');
        }
      }
      return {
        statusCode: 1,
        idUser: member.id,
        profileImg: member.picture,
        userPseudo: member.pseudo,
        token: world.openSession(member),
      };
    },

    '/app/auth/register.php': register,

    '/app/auth/registerCheck.php?checkTokenAppleSignIn'(call) {
      const email = emailIn(call.fields.text('tokenReq'), call);
      return email ? { statusCode: 1, token_array: { email } } : refuse(2, 'Jeton invalide');
    },

    '/app/retrieve_various_infos.php?getInfosSecurity': ({ world }) => ({
      statusCode: 1,
      needCaptcha: Number(world.switches.needCaptcha),
    }),

    '/app/users/referralActions.php'({ fields, world }) {
      const referrer = referrerOf(world, fields.text('code'));
      if (!referrer) return refuse(2, 'Ce code n’existe pas', 'There is no such code');
      const { pseudo, picture } = referrer;
      return { statusCode: 1, dataUserReferral: { pseudo, profileImg: picture } };
    },

    '/app/users/userPasswordForget.php?sendToken'({ fields, world }) {
      const member = world.memberNamed(fields.text('pseudoUser'));
      if (!member) return refuse(2, 'Ce pseudo n’existe pas', 'There is no such username');
      // The upper bound is exclusive, so the code runs from 100000 to 999999 and has six digits.
      // It is kept as text because it is compared with a text field.
      const code = String(randomInt(100_000, 1_000_000));
      // A new request replaces the former code and its count of misses.
      codes(world).set(member.id, { code, misses: 0 });
      world.mails.push({ to: member.email, text: code });
      console.log(`Mail to ${member.email}: your code is ${code}`);
      // Shows two letters of the name and the whole host: "camille" becomes "ca•••".
      const [name = '', host = ''] = member.email.split('@');
      return { statusCode: 1, userEmail: `${name.slice(0, 2)}•••@${host}` };
    },

    '/app/users/userPasswordForget.php?checkToken'(call) {
      const member = bearerOfCode(call);
      // Only a refusal has `error`, which tells it from a member. The code stays valid here, since
      // setPassword asks for it again.
      if ('error' in member) return member;
      return { statusCode: 1, userProfileImg: member.picture, userName: member.name };
    },

    '/app/users/userPasswordForget.php?setPassword'(call) {
      const member = bearerOfCode(call);
      if ('error' in member) return member;
      const password = call.fields.text('newPassword');
      // Checked before the code is deleted, so a password that is too short can be corrected with
      // the same code.
      if (password.length < 6) return tooShort();
      codes(call.world).delete(member.id);
      endSessions(call.world, member);
      member.password = keepPassword(password);
      return undefined;
    },
  },

  members: {
    '/app/auth/registerCheck.php?action=checkVpn': () => ({ statusCode: 0 }),

    '/app/auth/disconnect.php'({ fields, world }) {
      // Sessions are looked up by what keepToken makes of a token, so the raw one wouldn't do.
      world.endSession(keepToken(fields.text('token')));
    },

    '/app/auth/deleteAccount.php'({ member, world }) {
      deleteMember(world, member);
    },

    '/app/users/userParams.php?type=setPassword'({ member, fields, world }) {
      // Who has to choose another one has just signed in with the old one.
      if (!member.gates.password && !isPassword(fields.text('oldPassword'), member.password)) {
        return refuse(2, 'Ton mot de passe actuel est incorrect', 'Your current password is wrong');
      }
      const password = fields.text('newPassword');
      if (password.length < 6) return tooShort();
      if (password !== fields.text('newPasswordConfirm')) {
        return refuse(3, 'Les deux mots de passe sont différents', 'The two passwords differ');
      }
      member.password = keepPassword(password);
      // From now on a change asks for the old password again.
      member.gates.password = false;
      // This has to come before openSession, or the token returned below would end along with the
      // others.
      endSessions(world, member);
      return { statusCode: 1, token: world.openSession(member) };
    },
  },
};

/**
 * Checks everything first and creates the member last, so a refusal leaves the world unchanged.
 * Each failure has its own status code for the app.
 */
function register(call: OpenCall) {
  const { fields, world } = call;
  const pseudo = fields.text('pseudo').trim();
  const email = fields.text('email').trim();
  const phone = fields.text('phone').trim();
  const password = fields.text('password');
  const provider = fields.text('registerType');
  // \w stands for unaccented letters, digits and the underscore; dots and hyphens are allowed too.
  // "zoe.lmbrt" passes, "zoé" and "zo" don't.
  if (!/^[\w.-]{3,15}$/.test(pseudo)) {
    return refuse(
      649,
      'Ton pseudo doit faire 3 à 15 caractères, sans espace ni accent',
      'Your username needs 3 to 15 characters, without blanks or accents',
    );
  }
  if (world.memberNamed(pseudo)) {
    return refuse(650, 'Ce pseudo est déjà pris', 'This username is taken');
  }
  // An e-mail may be left out only when registering by phone; if one is given all the same, it is
  // checked like any other.
  if (fields.text('type') !== 'phone' || email) {
    if (!isEmail(email)) {
      return refuse(652, 'Cette adresse mail n’est pas valide', 'This email address is not valid');
    }
    if (world.memberNamed(email)) {
      return refuse(
        653,
        'Cette adresse mail a déjà un compte',
        'This email address has an account',
      );
    }
  }
  if (fields.text('type') === 'phone' && !/^\+?\d{8,15}$/.test(phone)) {
    return refuse(656, 'Ce numéro n’est pas valide', 'This number is not valid');
  }
  // Applies to every way of registering, as a number may be sent along with an e-mail.
  if (phone && world.memberNamed(phone)) {
    return refuse(657, 'Ce numéro a déjà un compte', 'This number has an account');
  }
  // With a provider, the password field holds its token, which must name the same e-mail. Both
  // failures share the text about the length, with 654 in place of its usual code.
  if (hasProvider(provider) ? emailIn(password, call) !== email : password.length < 6) {
    return { ...tooShort(), statusCode: 654 };
  }
  if (world.switches.needCaptcha && isMissing(fields.text('token'))) {
    return refuse(3, 'Valide le captcha pour continuer', 'Solve the captcha to go on');
  }
  // newMember's values come first, so the fields below override them. A name that ends up empty
  // falls back to the username.
  const member: Member = {
    ...newMember(world.nextId('member', 200), pseudo, keepPassword(password)),
    name: nameOf(fields.text('name')).slice(0, 20) || pseudo,
    email,
    phone,
    lang: fields.text('langageChoosen') === 'EN' ? 'EN' : 'FR',
    country: fields.text('ll') || 'FR',
    provider: hasProvider(provider) ? provider : null,
  };
  // Looked up before the newcomer joins the members, so they can't be found as their own referrer.
  // An unknown code doesn't stop the registration.
  const referrer = referrerOf(world, fields.text('referralCode'));
  world.members.set(member.id, member);
  if (referrer) refer(world, referrer, member);
  return {
    statusCode: 1,
    idUser: member.id,
    pseudoUser: member.pseudo,
    token: world.openSession(member),
  };
}

const tooShort = () =>
  refuse(
    4,
    'Ton mot de passe doit faire au moins 6 caractères',
    'Your password needs at least 6 characters',
  );

/**
 * Returns the member when the code fits and a refusal otherwise. An unknown username and a member
 * without a code are answered alike.
 */
function bearerOfCode({ fields, world }: OpenCall): Member | Refusal {
  const member = world.memberNamed(fields.text('pseudoUser'));
  const sent = member && codes(world).get(member.id);
  if (!sent) return refuse(3, 'Ce code n’est plus valable', 'This code has expired');
  if (sent.code === fields.text('token')) return member;
  // Four misses leave the code usable; the fifth deletes it, and then even the right one is
  // refused until another is requested.
  sent.misses += 1;
  // Somebody who may try them all needs no e-mail.
  if (sent.misses === 5) codes(world).delete(member.id);
  return refuse(3, 'Ce code n’est pas le bon', 'This is not the code');
}

/**
 * The text "null" counts as missing, just like an empty field.
 */
const isMissing = (token: string) => ['', 'null'].includes(token);
const hasProvider = (type: string): type is 'google' | 'apple' =>
  ['google', 'apple'].includes(type);

/**
 * Whom a provider's token names. No provider stands behind the sample: in a browser the app makes up
 * tokens that nobody has signed, and these are the only ones taken here, from this machine alone.
 */
function emailIn(token: string, { isFromHere }: OpenCall): string | undefined {
  // From elsewhere no token names anybody, so signing in or registering with a provider is refused
  // there.
  if (!isFromHere) return undefined;
  try {
    // An unsigned token ends in a dot, so its third part is empty; `part &&` keeps that from
    // JSON.parse, which would throw. Whatever can't be decoded ends in the catch.
    const [head, body] = token
      .split('.')
      .map((part) => recordOf(part && JSON.parse(Buffer.from(part, 'base64url').toString())));
    return head?.alg === 'none' && typeof body?.email === 'string' ? body.email : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Only the typed code is put in capitals: "ab12" finds a member whose code is "AB12".
 */
const referrerOf = (world: World, code: string) =>
  [...world.members.values()].find((member) => member.referralCode === code.toUpperCase());

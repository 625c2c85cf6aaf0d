import type { OpenCall, Refusal } from '../feature';
import { refuse } from '../feature';
import { isAnyAsked } from '../routes';
import { DAY } from '../time';
import { perWorld } from '../world/perWorld';

/** What staff can close for members, and what lies behind each door. */
const doors = {
  register: ['/app/auth/register.php'],
  login: ['/app/auth/login.php'],
  contentCreate: ['/app/contents/contentCreate.php'],
  askQuestion: [
    '/ask',
    '/app/contents/questions/questionsReceivedActions.php?action=ask',
    '/app/contents/questions/questionsReceivedRandom.php',
  ],
  dm: ['/app/social/messages/MessageSend.php'],
  tovrelive_status: ['/app/contents/lives/tovreLiveActions.php?createRoom'],
};

/** How staff have set the service, by the names that the app uses. */
export const panel = perWorld(() => ({
  texts: {
    version: '1.0.0',
    versionAndroid: '1.0.0',
    versionIOS: '1.0.0',
    requiredVersionAndroid: '1',
    requiredVersionIOS: '1',
  },
  /** 200 while the service is open; the switch `maintenance` decides. */
  code: 503,
  switches: {
    register: true,
    login: true,
    contentCreate: true,
    askQuestion: true,
    dm: true,
    tovrelive_status: true,
    server_node_status: true,
    vpn_register_check_status: true,
    vpn_register_status: true,
  },
  /** When each last ran. */
  scripts: new Map(
    ['banned', 'deleted', 'inactivity', 'medias', 'msg', 'videos'].map((name, place) => [
      `maintenance_${name}`,
      Date.now() - (place + 1) * DAY,
    ]),
  ),
}));

/** Says no to what staff have closed; they themselves still get in, to open it again. */
export function behindClosedDoor(path: string, call: OpenCall): Refusal | undefined {
  const { fields, visitor, world } = call;
  const { switches } = panel(world);
  const isShut = Object.entries(doors).some(
    ([door, keys]) => !switches[door as keyof typeof doors] && isAnyAsked(keys, path, fields),
  );
  if (!isShut || (visitor ?? world.memberNamed(fields.text('username')))?.staff) return undefined;
  return refuse(503, 'Fermé pour le moment, reviens plus tard', 'Closed for now, come back later');
}

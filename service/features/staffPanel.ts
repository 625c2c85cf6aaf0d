/*
 * Lets staff read and change how the service runs: its status, versions, switches, banner and the
 * times of maintenance scripts. Most of this state sits in the object from panel(world), while
 * maintenance and the banner sit in world.switches, and the home view merges both. Setters check
 * the value first, then write in place and return undefined, or answer with unfit and change
 * nothing. Each staff member's own display settings are kept apart, in that member's file.
 */
import type { Call, Feature } from '../feature';
import { fromLevel, refuse } from '../feature';
import { recordOf } from '../relays';
import { ago } from '../records/view';
import { fileOf } from '../staff/files';
import { panel } from '../staff/panel';

const path = '/app/admin/utils/servicing.php';

/** The field by which the app asks for each script. */
const scripts: Record<string, string> = {
  deleteBannedAccounts30days: 'maintenance_banned',
  disabledAccountsVerif: 'maintenance_deleted',
  years3: 'maintenance_inactivity',
  main: 'maintenance_medias',
  messages: 'maintenance_msg',
  deleteVideosHost: 'maintenance_videos',
};

/** How the service is run: from the second level on. */
export const staffPanel: Feature = {
  members: {
    [`${path}?loadHome`]: fromLevel(2, (call) => {
      // The order of the spreads below matters: server and mainInfo come last and win over an
      // entry of the same name from the panel.
      const { texts, code, switches, scripts: runs } = panel(call.world);
      const { maintenance, banner } = call.world.switches;
      return {
        statusCode: 1,
        dataStatus: {
          ...texts,
          ...switches,
          ...Object.fromEntries([...runs].map(([name, date]) => [name, ago(date, call)])),
          server: maintenance ? code : 200,
          mainInfo: banner,
        },
      };
    }),

    [`${path}?setServerStatus`]: fromLevel(2, ({ fields, world }) => {
      const code = fields.number('setServerStatus');
      if (!Number.isInteger(code) || code < 1) return unfit();
      // Code 200 ends maintenance without overwriting the stored code. After 503 and then 200, the
      // panel still holds 503, but loadHome reports 200 because maintenance is off.
      if (code !== 200) panel(world).code = code;
      world.switches.maintenance = code !== 200;
      return undefined;
    }),

    [`${path}?setGlobalVersion`]: fromLevel(2, (call) =>
      setVersion(call, 'version', call.fields.text('setGlobalVersion')),
    ),
    [`${path}?setVersion&type`]: fromLevel(2, (call) =>
      setVersion(call, `version${platformIn(call)}`, call.fields.text('setVersion')),
    ),
    [`${path}?setRequiredVersion&type`]: fromLevel(2, (call) => {
      const build = call.fields.text('setRequiredVersion');
      // Stricter than the check in setVersion: "120" passes, while "0", "012" and "1.2" are
      // refused.
      if (!/^[1-9]\d*$/.test(build)) return unfit();
      return setVersion(call, `requiredVersion${platformIn(call)}`, build);
    }),

    /** One of the switches, or the banner. */
    [`${path}?type`]: fromLevel(2, ({ fields, world }) => {
      const { switches } = panel(world);
      const type = fields.text('type');
      const value = fields.text('setValue');
      // The banner is free text, and an empty one is accepted. Other types must already be a key
      // of the switches, so a request can't add a new one or reach an inherited property. Any
      // value but "true" switches off.
      if (type === 'mainInfo') world.switches.banner = value.trim();
      else if (Object.hasOwn(switches, type)) Object.assign(switches, { [type]: value === 'true' });
      else return unfit();
      return undefined;
    }),

    /** Nothing here needs tidying up: it only remembers when. */
    '/app/cron/cronMaintenance.php': fromLevel(2, ({ fields, world }) => {
      // If several flags are sent, only the first in the order of the scripts table is recorded.
      const asked = Object.keys(scripts).find((flag) => fields.flag(flag));
      if (!asked) return unfit();
      panel(world).scripts.set(scripts[asked]!, Date.now());
      return undefined;
    }),

    '/app/admin/utils/settingsAdmin.php?loadHome': ({ member, world }) => ({
      statusCode: 1,
      dataStatus: fileOf(world, member).shows,
    }),

    '/app/admin/utils/settingsAdmin.php?type'({ fields, member, world }) {
      const { shows } = fileOf(world, member);
      const type = fields.text('type');
      // Only settings the file already holds can be changed; the own-property check also keeps out
      // inherited names such as "toString".
      if (!Object.hasOwn(shows, type)) return unfit();
      Object.assign(shows, { [type]: fields.flag('setValue') });
      return undefined;
    },
  },

  events: {
    /** A message that lies over whatever members have open. */
    adminMessageSocket({ from, payload, world }) {
      const { message } = recordOf(payload);
      const sender = world.members.get(from ?? 0);
      // An event isn't wrapped in fromLevel, so the level is checked here, against the same
      // threshold of 2. A message that fails a check is dropped without an answer. Trimming serves
      // only the test for emptiness: the text goes out as it was typed.
      if (!sender || sender.staff < 2 || typeof message !== 'string' || !message.trim()) return;
      world.connected.toAll('adminMessageSocket', { message });
    },
  },
};

/**
 * Ties the names built from a prefix and a platform to the real keys of texts, so a misspelt one
 * fails type checking.
 */
type Version = keyof ReturnType<typeof panel>['texts'];

function setVersion({ world }: Call, name: Version, value: string) {
  // Digits separated by single dots: "2.14.0" passes, "2." and "v2" do not.
  if (!/^\d+(\.\d+)*$/.test(value)) return unfit();
  panel(world).texts[name] = value;
  return undefined;
}

/**
 * Anything other than exactly "IOS" counts as Android, a missing field included.
 */
const platformIn = ({ fields }: Call) => (fields.text('type') === 'IOS' ? 'IOS' : 'Android');
const unfit = () => refuse(2, 'Cette valeur ne convient pas');

import type { Feature } from '../feature';
import { notAllowed, refuse } from '../feature';
import { mayReport, report } from '../staff/reported';
import { showWarnings } from '../staff/warnings';

/** What members tell the team about others, and what the team has told them. */
export const memberReports: Feature = {
  members: {
    '/app/contents/contentReport.php'(call) {
      const reason = call.fields.words('message').trim();
      if (!reason) return refuse(3, 'Dis-nous ce qui ne va pas', 'Tell us what is wrong');
      if (!mayReport(call)) return notAllowed();
      report(call, reason);
      return undefined;
    },

    '/app/users/userReportShow.php': (call) => ({
      statusCode: 1,
      dataReports: showWarnings(call),
    }),
  },
};

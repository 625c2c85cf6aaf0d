import { add } from '../shared/open/added';
import contents from '../staff/contents/feature';
import history from '../staff/history/feature';
import home from '../staff/home/feature';
import lists from '../staff/lists/feature';
import logs from '../staff/logs/feature';
import member from '../staff/member/feature';
import money from '../staff/money/feature';
import talk from '../staff/talk/feature';
import checks from '../staff/checks/feature';
import quizzes from '../staff/quizzes/feature';
import reports from '../staff/reports/feature';
import queues from '../staff/queues/feature';
import service from '../staff/service/feature';

/** What staff can do besides. It is fetched for them alone. */
add([
  contents,
  history,
  home,
  lists,
  logs,
  member,
  money,
  talk,
  checks,
  queues,
  quizzes,
  reports,
  service,
]);

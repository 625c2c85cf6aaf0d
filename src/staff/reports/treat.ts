import type { Fields, Reply } from '../../shared/net/requests';
import { postForm } from '../../shared/net/requests';
import { isGone } from '../shared/useDecisions';
import type { Report } from './report';
import { kindOf } from './report';

export type Treatment = 'deleteOnly' | 'deletedAndAverted' | 'hiddenFromFeed' | 'askMoreInfos';
type Step = [path: string, fields: Fields];

const reports = '/app/admin/utils/reports.php';

/** What is asked of the service, in this order. */
export function stepsOf(report: Report, treatment: Treatment, question = 0): Step[] {
  const { id: idReport, id_object: idContent, report_type: typeContent } = report;
  const last: Step = [reports, { updateReport: 1, idReport, typeAction: treatment }];
  if (treatment === 'askMoreInfos') {
    const asked = { typeContent: 'profile', idContent, typeAction: treatment };
    const fields = { askUserMoreInfosReport: 1, idReport, ...asked, moreInfoType: question };
    return [[reports, fields], last];
  }
  const first = { treatReport: 1, idReport, typeContent, idContent };
  if (treatment === 'hiddenFromFeed') {
    const fields = { type: 'hideContent', idContent, typeContent: kindOf(report), hidden: 1 };
    return [
      [reports, { ...first, typeAction: treatment }],
      ['/app/admin/contents/contentsActions.php', fields],
      last,
    ];
  }
  const deletion = deletionOf(report);
  return [[reports, { ...first, typeReport: treatment }], ...(deletion ? [deletion] : []), last];
}

/** Nobody's account is deleted by a warning. */
function deletionOf(report: Report): Step | null {
  const { id_object: object, idUserReported: idUserContentReported, report_type: type } = report;
  switch (type) {
    case 'profile':
      return null;
    case 'story':
      return [
        '/app/contents/stories/storiesActions.php',
        { type: 'deleteStory', idStory: object, idUserContentReported },
      ];
    case 'quizz':
      return [
        '/app/games/quizzCommunityActions.php',
        { action: 'deleteQuizz', questionID: object, idUserContentReported },
      ];
    case 'blindtest':
      return [
        '/app/games/blindtestCommunityActions.php',
        { type: 'deleteBlindTest', questionID: object, idUserContentReported },
      ];
    default:
      return ['/app/contents/contentDelete.php', { idContent: object, type }];
  }
}

/**
 * One step after the other, up to the first that fails. All can be asked again: what is gone by then
 * counts as deleted.
 */
export async function carryOut(steps: Step[], signal?: AbortSignal): Promise<Reply> {
  for (const [path, fields] of steps) {
    const reply = await postForm({ path, fields, signal });
    const isDone = reply.outcome === 'done' || (reply.outcome === 'refused' && isGone(reply.code));
    if (!isDone) return reply;
  }
  return { outcome: 'done', data: null };
}

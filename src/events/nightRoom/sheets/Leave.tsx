import type { SheetProps } from '../../../shared/open/names';
import { LeaveQuestion } from '../../../shared/stack/LeaveQuestion';
import { useTexts } from '../../../shared/words/texts';
import { ZuzozOdov } from '../texts';

/** The member's own just price still waits for an opponent. */
export default function Leave({ leave }: SheetProps<'modalZuzozOdovLeave'>) {
  const { leaveZuzozOdov, saveDesc } = useTexts(ZuzozOdov);
  return <LeaveQuestion dark title={`${leaveZuzozOdov} ?`} text={saveDesc} leave={leave} />;
}

import type { SheetProps } from '../../shared/open/names';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { GroupOptions } from '../texts';
import { actions } from '../useGroup';
import { End } from './End';

export default function Leave({ group }: SheetProps<'modalGroupLeave'>) {
  const { leaveDesc, left } = useTexts(GroupOptions);
  const { leave } = useTexts(Main);
  return (
    <End
      group={group}
      label={leave}
      title={leave}
      text={leaveDesc}
      done={left}
      path={actions}
      fields={{ action: 'leaveGroup', idGroup: group.id }}
    />
  );
}

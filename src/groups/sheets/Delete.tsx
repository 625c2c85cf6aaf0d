import type { SheetProps } from '../../shared/open/names';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { GroupOptions } from '../texts';
import { End } from './End';

export default function Delete({ group }: SheetProps<'modalGroupDelete'>) {
  const { deleteGrp, deleteGrpDesc, deleted } = useTexts(GroupOptions);
  return (
    <End
      danger
      group={group}
      label={useTexts(Main).delete}
      title={deleteGrp}
      text={deleteGrpDesc}
      done={deleted}
      path="/app/contents/contentDelete.php"
      fields={{ type: 'group', idContent: group.id }}
    />
  );
}

import type { ScreenProps } from '../../shared/open/names';
import { Cities } from './Cities';
import { NameColors } from './NameColors';
import { Outlines } from './Outlines';

/** Where a member looks for what the screen below needs. */
export default function ProfileEditModal({ route: { params } }: ScreenProps<'ProfileEditModal'>) {
  switch (params.type) {
    case 'city':
      return <Cities {...params} />;
    case 'outlineColors':
      return <Outlines {...params} />;
    case 'nameColor':
      return <NameColors {...params} />;
  }
}

import { BrandGround } from '../shared/ui/BrandGround';
import { Spinner } from '../shared/ui/Spinner';

/** On the way in. At launch the launch screen hides it; after signing in it is what one sees. */
export function Opening() {
  return (
    <BrandGround>
      <Spinner size={40} color="white" />
    </BrandGround>
  );
}

import type { Range } from '../../shared/ui/Slider';

/** The other one of a pair. */
export interface Friend {
  id: string;
  pseudo: string;
  profileImg: string;
}

/** Whom the friend finder suggests. */
export interface PeopleFilter {
  /** Empty: everybody. */
  sex: 'H' | 'F' | '';
  ages: Range;
}

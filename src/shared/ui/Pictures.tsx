import { later } from '../open/later';
import { shownPictures } from './pictureViewer';

const PictureViewer = later(() => import('./PictureViewer'));

/** Where pictures open at full size; it stands once, at the root. */
export function Pictures() {
  const [shown] = shownPictures.useValue();
  return shown && <PictureViewer {...shown} />;
}

import { Suspense, lazy } from 'react';
import { shownPictures } from './pictureViewer';

const PictureViewer = lazy(() => import('./PictureViewer'));

/** Where pictures open at full size; it stands once, at the root. */
export function Pictures() {
  const [shown] = shownPictures.useAll();
  return (
    shown && (
      <Suspense fallback={null}>
        <PictureViewer {...shown} />
      </Suspense>
    )
  );
}

/** A picture from the service or the phone. */
export { Bitmap as Photo } from '../../platform/Bitmap';

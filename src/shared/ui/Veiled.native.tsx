export { Bitmap as Veiled } from '../../platform/Bitmap';

import { feature } from '../../shared/open/feature';

export default feature({ behind: [() => import('./PopupTovreGame')] });

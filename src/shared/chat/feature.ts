import { bottomSheet, feature } from '../open/feature';

declare global {
  interface Sheets {
    modalOptionsMsgError: { again: () => void; remove: () => void };
  }
}

export default feature({
  sheets: { modalOptionsMsgError: bottomSheet(() => import('./FailedMessage')) },
});

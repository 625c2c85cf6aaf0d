import { appStatus } from '../../shared/state/appStatus';
import { feature } from '../../shared/open/feature';

export default feature({
  gates: {
    [appStatus.maintenance]: () => import('./WindowMaintenance'),
    [appStatus.outdated]: () => import('./Update'),
    [appStatus.toVerify]: () => import('./UserVerification'),
    [appStatus.newTerms]: () => import('./TermsUpdated'),
    [appStatus.noBirthdate]: () => import('./AgeRequired'),
    [appStatus.noUsername]: () => import('./PseudoRequired'),
    [appStatus.oldPassword]: () => import('./PasswordUpdate'),
  },
});

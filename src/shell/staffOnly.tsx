import type { ComponentType } from 'react';
import { useEffect } from 'react';
import { useNavigation } from '../shared/open/navigation';
import { useStore } from '../shared/state/store';

/**
 * Around every screen of the staff. Whatever brought somebody else there, a push, an address or a
 * place kept from before, they go back and nothing is asked of the service, which would refuse.
 */
export function staffOnly(Body: ComponentType): ComponentType {
  return function StaffOnly(props) {
    const isStaff = useStore((state) => state.profileUpdate.userStatus > 0);
    const navigation = useNavigation();
    useEffect(() => {
      if (isStaff) return;
      if (navigation.canGoBack()) navigation.goBack();
      else navigation.replace('TabsStack');
    }, [isStaff, navigation]);
    return isStaff ? <Body {...props} /> : null;
  };
}

import { StackActions } from '@react-navigation/native';
import { useNavigation } from '../../shared/open/navigation';
import { useStore } from '../../shared/state/store';
import { Main } from '../../shared/words/common';
import { Button } from '../../shared/ui/Button';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { SeeAnswer } from './texts';

interface PayToSeeProps {
  label: string;
  /** In Doro; 0 is free. */
  price: number;
  /** Told to who can't pay. */
  lack: string;
  onPay: () => void;
}

/** The one question before something is paid for; without enough Doro, the way to more of them. */
export function PayToSee({ label, price, lack, onPay }: PayToSeeProps) {
  const navigation = useNavigation();
  const { free } = useTexts(Main);
  const { getGigs } = useTexts(SeeAnswer);
  const gigs = useStore(({ profileUpdate }) => profileUpdate.userInfos.gigs);

  if (gigs < price) {
    return (
      <>
        <Text center>{lack}</Text>
        <Button
          full
          label={getGigs}
          onPress={() => navigation.dispatch(StackActions.replace('GigsBuy'))}
        />
      </>
    );
  }
  return (
    <Button
      full
      color="rgb(0, 125, 190)"
      label={`${label} · ${price ? `${price} Doro` : free}`}
      iconAfter={price ? <Picture name="gigs" size={20} /> : undefined}
      onPress={onPay}
    />
  );
}

import { session } from '../../../shared/net/session';
import { Main } from '../../../shared/words/common';
import { Button } from '../../../shared/ui/Button';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { useTexts } from '../../../shared/words/texts';
import { UserNew } from '../texts';
import { Greeting } from './Greeting';

export function Welcome({ onNext }: { onNext: () => void }) {
  const words = useTexts(UserNew);
  const { letsGo } = useTexts(Main);
  return (
    <Greeting
      picture={<Picture name="logoNoBorder" size={110} color="white" />}
      scale={0.8}
      title={`${words.welcome} ${session.pseudoUserSession} ${words.onRozider}`}
      text={words.welcomeDesc}
    >
      <Button ground="loggedOut" label={letsGo} onPress={onNext} />
    </Greeting>
  );
}

import { View } from 'react-native';
import { openLink } from '../../platform/browser';
import { restart } from '../../platform/restart';
import { session } from '../../shared/net/session';
import { useRequest } from '../../shared/ask/useRequest';
import { repeatable } from '../../shared/net/requests';
import { number, record } from '../../shared/net/shapes';
import { fromStart } from '../../shared/state/told';
import { Button } from '../../shared/ui/Button';
import { useTexts } from '../../shared/words/texts';
import { GateCard } from './GateCard';
import * as texts from './texts';

const policyChanged = 1;
const termsChanged = 2;
const both = 3;

/** Those to accept again: 1 the privacy policy, 2 the terms of use, 3 both. */
const terms = fromStart(record({ updatedTerms: number }));

/** The legal texts have changed and are to be accepted again. */
export default function TermsUpdated() {
  const words = useTexts(texts.TermsUpdated);
  const changed = terms.useValue().updatedTerms;
  // Whatever the service answers: the next start asks it again what is left to accept.
  const [accept, busy] = useRequest(() => ({
    ...repeatable({
      path: '/app/users/userParams.php',
      fields: { type: 'userUpdateTerms', value: 1 },
      bare: 'always',
    }),
    onDone: () => void restart(),
  }));
  const what = { 1: words.policy, 2: words.policy2, 3: words.policy3 }[changed] ?? '';
  const open = (page: string) => void openLink(`${session.serverURL}/legal/${page}.html`);

  return (
    <GateCard
      title={words.title}
      text={`${words.terms} ${what}. ${words.terms2}`}
      notice={{ legal: changed }}
      action={{ label: words.accept, busy, onPress: () => void accept() }}
    >
      <View>
        {(changed === termsChanged || changed === both) && (
          <Button
            kind="quiet"
            ground="loggedOut"
            label={words.termsOfUse}
            onPress={() => open('termsOfUse')}
          />
        )}
        {(changed === policyChanged || changed === both) && (
          <Button
            kind="quiet"
            ground="loggedOut"
            label={words.policies}
            onPress={() => open('policy')}
          />
        )}
      </View>
    </GateCard>
  );
}

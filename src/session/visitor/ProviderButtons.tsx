import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { deviceFacts } from '../../platform/device';
import { providers } from '../../platform/signIn';
import { inRow } from '../../shared/ui/inRow';
import { Touchable } from '../../shared/ui/Touchable';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import type { Provider } from './providers';

interface ProviderButtonsProps {
  google: string;
  apple: string;
  disabled: boolean;
  onPress: (provider: Provider) => void;
  /** Stands above them. */
  children: ReactNode;
}

/** Of those that this build can ask; on an iPhone Apple's comes first. */
export function ProviderButtons({
  google,
  apple,
  disabled,
  onPress,
  children,
}: ProviderButtonsProps) {
  const order = (['google', 'apple'] as const).filter((provider) => providers[provider]);
  if (deviceFacts().platform === 'ios') order.reverse();
  if (order.length === 0) return null;
  return (
    <View style={styles.buttons}>
      {children}
      {order.map((provider) => (
        <Touchable
          key={provider}
          disabled={disabled}
          style={[
            styles.button,
            provider === 'apple' ? styles.apple : styles.google,
            disabled && styles.disabled,
          ]}
          onPress={() => onPress(provider)}
        >
          <Icon name={provider} size={20} color={provider === 'apple' ? 'white' : 'rgb(60,0,88)'} />
          <Text
            size="message"
            weight="semi"
            style={[styles.words, provider === 'apple' ? styles.white : styles.violet]}
          >
            {provider === 'apple' ? apple : google}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 12 },
  button: {
    ...inRow(12),
    justifyContent: 'center',
    minHeight: 50,
    paddingHorizontal: 16,
    paddingVertical: 4,
    borderRadius: 25,
  },
  words: { flexShrink: 1 },
  apple: { backgroundColor: 'rgb(20,0,28)' },
  google: { backgroundColor: 'white' },
  disabled: { opacity: 0.4 },
  white: { color: 'white' },
  violet: { color: 'rgb(60,0,88)' },
});

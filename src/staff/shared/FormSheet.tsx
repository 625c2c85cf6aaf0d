import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import type { Drawable } from '../../shared/ui/Drawn';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Text } from '../../shared/ui/Text';
import type { Tone } from './tones';
import { useTones } from './tones';

interface FormSheetProps {
  title: string;
  /** What it means for the member. */
  notice?: string;
  tone?: Tone;
  button: string;
  icon?: Drawable;
  disabled?: boolean;
  onSend: () => void;
  /** Beside the title. */
  right?: ReactNode;
  /** Below the button. */
  after?: ReactNode;
  children?: ReactNode;
}

/** What staff fill in about a member. Its button turns while a request of the sheet runs. */
export function FormSheet({
  title,
  notice,
  tone = 'plain',
  button,
  icon,
  disabled,
  onSend,
  right,
  after,
  children,
}: FormSheetProps) {
  const { busy } = useSheet();
  const { ink } = useTones()[tone];
  return (
    <SheetPanel
      title={title}
      right={right}
      foot={
        <View style={styles.foot}>
          <Button
            full
            kind={tone === 'danger' ? 'danger' : 'main'}
            label={button}
            icon={icon}
            busy={busy}
            disabled={disabled}
            onPress={onSend}
          />
          {after}
        </View>
      }
    >
      <View style={styles.body}>
        {notice && <Text color={ink}>{notice}</Text>}
        {children}
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  body: { gap: 12, paddingTop: 5, paddingHorizontal: 5 },
  foot: { gap: 12, paddingHorizontal: 5, paddingBottom: 5 },
});

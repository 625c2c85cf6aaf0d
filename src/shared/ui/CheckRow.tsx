import { OptionRow } from './OptionRow';
import type { OptionRowProps } from './OptionRow';
import { Icon } from './pictures/Icon';
import { SwitchMark } from './Switch';

export interface CheckRowProps extends Pick<
  OptionRowProps,
  'icon' | 'disc' | 'label' | 'description' | 'busy' | 'disabled'
> {
  checked: boolean;
  onChange: (checked: boolean) => void;
  /** A setting that holds at once shows a switch; a choice that is sent later, a box. */
  kind?: 'box' | 'switch';
}

/** A line to tick, or to turn on and off. */
export function CheckRow({ checked, onChange, kind = 'box', ...rest }: CheckRowProps) {
  return (
    <OptionRow
      {...rest}
      role={kind === 'box' ? 'checkbox' : 'switch'}
      checked={checked}
      onPress={() => onChange(!checked)}
      right={
        kind === 'switch' ? (
          <SwitchMark on={checked} />
        ) : (
          <Icon
            name={checked ? 'checkbox-marked' : 'checkbox-blank-outline'}
            color={checked ? 'mainColor' : 'quiet'}
          />
        )
      }
    />
  );
}

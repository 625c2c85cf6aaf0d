import { useSheet } from '../../shared/open/openSheet';
import { OptionRow } from '../../shared/ui/OptionRow';
import { SheetPanel } from '../../shared/ui/SheetPanel';

interface PrivacyChoiceProps {
  title: string;
  text: string;
  /** What 0, 1 and 2 mean. */
  choices: readonly [string, string, string];
  chosen: number | null;
  onChoose: (value: number) => void;
}

const icons = ['earth', 'lock-outline', 'circle-off-outline'] as const;

/** Everybody, some, or nobody. */
export function PrivacyChoice({ title, text, choices, chosen, onChoose }: PrivacyChoiceProps) {
  const { closeThen } = useSheet();
  return (
    <SheetPanel title={title} text={text}>
      {choices.map((label, value) => (
        <OptionRow
          key={label}
          icon={icons[value]}
          label={label}
          checked={value === chosen}
          onPress={closeThen(() => onChoose(value))}
        />
      ))}
    </SheetPanel>
  );
}

import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { LineForm } from '../shared/LineForm';

/** One cell of a table. It only hands on what was written; whoever opens it says what becomes of it. */
export default function Console({ id, table, column, value, onSend }: SheetProps<'modalConsole'>) {
  const { busy } = useSheet();
  return (
    <LineForm
      title={`Modifier ID ${id}`}
      text={`Table : ${table}`}
      label={column}
      value={value}
      autoCorrect={false}
      right={
        <Button small kind="second" label="NULL" disabled={busy} onPress={() => onSend(null)} />
      }
      onSend={onSend}
    />
  );
}

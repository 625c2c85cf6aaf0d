import type { SheetProps } from '../../../shared/open/names';
import { pushScreen } from '../../../shared/open/navigation';
import { useSheet } from '../../../shared/open/openSheet';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { contentsOf } from '../line';

/** Whom and what a line of the log is about. */
export default function Options({ line }: SheetProps<'modalOptionsLogs'>) {
  const { closeThen } = useSheet();
  return (
    <SheetPanel title="Action à effectuer">
      {line.idUser !== '' && (
        <OptionRow
          icon="account"
          label="Voir le profil"
          onPress={closeThen(() => pushScreen('UserProfile', { id: line.idUser }))}
        />
      )}
      {contentsOf(line).map(({ label, ...content }) => (
        <OptionRow
          key={label}
          icon="eye-outline"
          label={`${label} ${content.idContent}`}
          onPress={closeThen(() => pushScreen('ContentsFullscreen', content))}
        />
      ))}
    </SheetPanel>
  );
}

import type { SheetProps } from '../../../shared/open/names';
import { pushScreen } from '../../../shared/open/navigation';
import { useSheet } from '../../../shared/open/openSheet';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { RoundButton } from '../../../shared/ui/RoundButton';
import { SheetPanel } from '../../../shared/ui/SheetPanel';

/** The log of today, and those of the days before. */
export default function Archives({ oldLogs }: SheetProps<'modalLogsArchives'>) {
  const { close } = useSheet();
  return (
    <SheetPanel
      title="Choix des anciens Logs"
      right={<RoundButton icon="close" label="Fermer" onPress={close} />}
    >
      {['current', ...oldLogs].map((logName) => {
        const isCurrent = logName === 'current';
        return (
          <OptionRow
            key={logName}
            icon="text-box-outline"
            label={isCurrent ? 'En cours' : logName}
            onPress={() => {
              close();
              const title = `Logs ${isCurrent ? 'en cours' : logName}`;
              pushScreen('LogsOther', { type: 'oldLogs', logName, title });
            }}
          />
        );
      })}
    </SheetPanel>
  );
}

import { appBuild } from '../../../platform/device';
import type { SheetProps } from '../../../shared/open/names';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { Home } from '../texts';

/** What is new in this version of the app, a line for each change. */
export default function PatchNotes({ patchNotes }: SheetProps<'modalPatchNotes'>) {
  const { news } = useTexts(Home);
  const version = appBuild;
  const lines = patchNotes.split('\n').filter((line) => line.trim());

  return (
    <SheetPanel title={news} text={`Version ${version}`}>
      {lines.map((line, index) => (
        <Text key={index} color="patchNotes" style={{ paddingHorizontal: 15, paddingVertical: 6 }}>
          {`•  ${line}`}
        </Text>
      ))}
    </SheetPanel>
  );
}

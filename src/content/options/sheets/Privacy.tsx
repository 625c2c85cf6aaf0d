import { useState } from 'react';
import { useRequest } from '../../../shared/ask/useRequest';
import { useSheet } from '../../../shared/open/openSheet';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { setPrivate } from '../requests';
import { Names, Options } from '../texts';
import { TwoChoices } from './TwoChoices';
import type { SheetProps } from '../../../shared/open/names';

export default function Privacy({ content, isPrivate }: SheetProps<'modalSecurityContent'>) {
  const texts = useTexts(Options);
  const main = useTexts(Main);
  const name = useTexts(Names[content.typeContent]).this;
  const { busy } = useSheet();
  const [chosen, setChosen] = useState(isPrivate);
  /** null: an answer is missing, so nobody knows. */
  const [stands, setStands] = useState<boolean | null>(isPrivate);
  const [send] = useRequest((wanted: boolean) => ({
    ...setPrivate(content, wanted),
    sheet: 'closesWhenDone',
    onFailed: () => setStands(null),
  }));

  function choose(wanted: boolean) {
    setChosen(wanted);
    if (wanted !== stands) void send(wanted);
  }

  return (
    <TwoChoices
      title={texts.confidentiality}
      text={`${texts.confidentialityDesc1} ${name}${texts.confidentialityDesc2}`}
      icon="lock-outline"
      busy={busy}
      choices={[
        { label: main.public, icon: 'earth', chosen: !chosen, onPress: () => choose(false) },
        { label: main.private, icon: 'lock', chosen, onPress: () => choose(true) },
      ]}
    />
  );
}

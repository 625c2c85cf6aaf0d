import { useState } from 'react';
import { useRequest } from '../../../shared/ask/useRequest';
import { useSheet } from '../../../shared/open/openSheet';
import { useTexts } from '../../../shared/words/texts';
import { cannotBeMuted, setNotifications } from '../requests';
import { Options } from '../texts';
import { TwoChoices } from './TwoChoices';
import type { SheetProps } from '../../../shared/open/names';

export default function ContentNotifications({
  content,
  isMuted,
  isAuthor,
}: SheetProps<'modalNotifContent'>) {
  const texts = useTexts(Options);
  const { busy, close } = useSheet();
  const [chosen, setChosen] = useState(isMuted);
  const [send] = useRequest((muted: boolean) => ({
    ...setNotifications(content, muted),
    sheet: 'closesWhenDone',
    onRefused(code) {
      if (muted && code === cannotBeMuted) close();
    },
  }));

  function choose(muted: boolean) {
    setChosen(muted);
    if (muted === isMuted) close();
    else void send(muted);
  }

  return (
    <TwoChoices
      title={texts.contentNotif}
      text={texts.contentNotifDesc}
      icon="bell-outline"
      busy={busy}
      choices={[
        {
          label: isAuthor ? texts.receiveNotif : texts.receiveNotifMe,
          icon: 'bell',
          chosen: !chosen,
          onPress: () => choose(false),
        },
        {
          label: texts.disableNotif,
          icon: 'bell-off-outline',
          chosen,
          onPress: () => choose(true),
        },
      ]}
    />
  );
}

import { useState } from 'react';
import { useRequest } from '../../../app/net/useRequest';
import { useSheet } from '../../../app/sheets/openSheet';
import { useTexts } from '../../../app/ui/texts';
import { cannotBeMuted, setNotifications } from '../requests';
import type { OptionsSheets } from '../sheets';
import { Options } from '../texts';
import { TwoChoices } from './TwoChoices';

export default function ContentNotifications({
  content,
  isMuted,
  isAuthor,
}: OptionsSheets['modalNotifContent']) {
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

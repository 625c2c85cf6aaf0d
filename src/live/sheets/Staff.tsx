import { canBeHeard } from '../../shared/media/ownMedia';
import { session } from '../../shared/net/session';
import { useSheet } from '../../shared/open/openSheet';
import { useStore } from '../../shared/state/store';
import { OptionRow } from '../../shared/ui/OptionRow';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { setGhost } from '../actions';
import { changeMe, meIn, tellRoom } from '../live';
import { isOnStage } from '../room';
import { LiveRoom, StaffTools } from '../texts';

/** For staff who are in a live: to be seen or not, to speak unasked, to end it. */
export default function Staff() {
  const texts = useTexts(StaffTools);
  const { ghostCantSpeak } = useTexts(LiveRoom);
  const { close, replace, closeThen } = useSheet();
  const live = useStore((state) => state.tovreLiveReducer.currentLiveData);
  if (!live) return null;
  const me = meIn(live);

  async function speak() {
    close();
    if (!me) return showToast(ghostCantSpeak);
    if (!(await canBeHeard())) return;
    const answer = { idUser: live?.userHostRoom, action: 1, idElseUser: session.idUserSession };
    if (!tellRoom('answerHost', { ...answer, typeStatus: 1 })) return;
    // Their own wish, as a request would be.
    changeMe({ asked: true });
    showToast(texts.heard);
  }

  return (
    <SheetPanel title={texts.menu}>
      <OptionRow
        icon="ghost-outline"
        label={me ? texts.hide : texts.show}
        onPress={closeThen(() => setGhost(!!me))}
      />
      {!isOnStage(live, me) && (
        <OptionRow icon="microphone" label={texts.speak} onPress={() => void speak()} />
      )}
      <OptionRow
        icon="power"
        danger
        label={texts.end}
        onPress={() => replace('modalMsgAdminLive')}
      />
    </SheetPanel>
  );
}

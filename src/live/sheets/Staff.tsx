import { useSheet } from '../../shared/open/openSheet';
import { useStore } from '../../shared/state/store';
import { OptionRow } from '../../shared/ui/OptionRow';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { useTexts } from '../../shared/words/texts';
import { setGhost, speakUnasked } from '../actions';
import { meIn } from '../live';
import { isOnStage } from '../room';
import { StaffTools } from '../texts';

/** For staff who are in a live: to be seen or not, to speak unasked, to end it. */
export default function Staff() {
  const texts = useTexts(StaffTools);
  const { replace, closeThen } = useSheet();
  const live = useStore((state) => state.tovreLiveReducer.currentLiveData);
  if (!live) return null;
  const me = meIn(live);

  return (
    <SheetPanel title={texts.menu}>
      <OptionRow
        icon="ghost-outline"
        label={me ? texts.hide : texts.show}
        onPress={closeThen(() => setGhost(!!me))}
      />
      {!isOnStage(live, me) && (
        <OptionRow
          icon="microphone"
          label={texts.speak}
          onPress={closeThen(() => void speakUnasked())}
        />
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

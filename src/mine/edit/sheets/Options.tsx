import { useSheet } from '../../../shared/open/openSheet';
import type { Drawable } from '../../../shared/ui/Drawn';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { showToast } from '../../../shared/ui/Toast';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { chooseGIF } from '../chooseGIF';
import type { PictureSheet } from '../feature';
import * as texts from '../texts';

interface OptionsProps extends PictureSheet {
  /** For a picture that may move; `refusal` says why this member can't have one. */
  moving?: { icon: Drawable; label: string; refusal?: string };
}

/** Another picture, a moving one, or none. */
export function Options({ hasPicture, onChoose, onChange, moving }: OptionsProps) {
  const words = useTexts(texts.ProfileEdit);
  const main = useTexts(Main);
  const { close, closeThen } = useSheet();

  async function animate(refusal?: string) {
    if (refusal) return showToast(refusal);
    const gif = await chooseGIF();
    if (!gif) return;
    close();
    onChange(gif);
  }

  return (
    <>
      {moving && (
        <OptionRow
          icon={moving.icon}
          label={moving.label}
          onPress={() => void animate(moving.refusal)}
        />
      )}
      <OptionRow
        icon={hasPicture ? 'pencil-outline' : 'image-plus'}
        label={hasPicture ? words.edit : words.choosePicture}
        onPress={closeThen(onChoose)}
      />
      {hasPicture && (
        <OptionRow
          danger
          icon="trash-can-outline"
          label={main.delete}
          onPress={closeThen(() => onChange(null))}
        />
      )}
    </>
  );
}

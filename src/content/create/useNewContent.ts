import { useEffect, useEffectEvent, useState } from 'react';
import { useAttachment } from '../../shared/media/useAttachment';
import { useRecorder } from '../../shared/media/useRecorder';
import { useSending } from '../../shared/media/useSending';
import { openSheet } from '../../shared/open/openSheet';
import type { Draft } from '../../shared/state/contentSignals';
import { Main } from '../../shared/words/common';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { useLeaveGuard } from '../../shared/open/useLeaveGuard';
import { watchFront } from '../../platform/appState';
import { deleteFile } from '../../platform/files';
import { Names } from '../options/texts';
import { draftOf, saveDraft, secureWriting } from './drafts';
import type { Form } from './form';
import { emptyForm, withDraft } from './form';
import { isComplete } from './publication';
import { publish } from './publish';
import type { NewContent } from './feature';
import { ContentCreate } from './texts';

/** What is new in the form; a function gets it as it is by then. */
type Change = Partial<Form> | ((form: Form) => Partial<Form>);

/** A new content while it is written: what is in it, its way out, and what keeps it from being lost. */
export function useNewContent({ typeContent = 'opinion', title, continued }: NewContent) {
  const texts = useTexts(ContentCreate);
  const { fillInput } = useTexts(Main);
  const [form, setForm] = useState<Form>({
    ...emptyForm,
    kind: typeContent,
    visibility: continued?.anonymous ? 'anonymous' : 'open',
  });
  const attachment = useAttachment({ videos: true });
  const sending = useSending();
  const busy = sending.share !== null;
  const voice = useRecorder({ sending: busy });
  const unpublished = { form, media: attachment.media, voice: voice.clip, continued };

  const { kind, subject, answers } = form;
  const ownName = useTexts(Names[kind === 'question' ? 'opinion' : kind]).the;
  const name = kind === typeContent ? (title ?? texts.theContent) : ownName;
  const hasText = [subject, ...(kind === 'poll' ? answers : [])].some((text) => text.trim());
  const hasClip = kind === 'opinion' && voice.clip !== null;

  const leave = useLeaveGuard(
    busy ? (subject.trim() ? () => {} : null) : hasText ? offerDraft : hasClip ? warnOfClip : null,
  );

  function offerDraft(go: () => void) {
    openSheet('modalLeaveContentCreate', {
      title: name,
      onLeave: go,
      onSave: () =>
        void saveDraft(draftOf(form)).then((saved) => {
          showToast(saved ? texts.drawSaved : texts.drawNotSaved);
          if (saved) go();
        }),
    });
  }

  function warnOfClip(go: () => void) {
    openSheet('modalLeavePrevent', { title: texts.loseClip, text: texts.loseClipDesc, leave: go });
  }

  const secure = useEffectEvent((front: boolean) => {
    secureWriting(!front && hasText && !busy ? draftOf(form) : null);
  });
  useEffect(() => watchFront(secure), []);

  function change(next: Change) {
    setForm((now) => ({ ...now, ...(typeof next === 'function' ? next(now) : next) }));
  }

  /** What was being written until then becomes a draft in its place. */
  function goOnWith(draft: Draft) {
    if (hasText) void saveDraft(draftOf(form));
    change((now) => withDraft(now, draft));
  }

  async function publishNow() {
    if (attachment.preparing !== null) {
      const percent = Math.round(attachment.preparing * 100);
      showToast(`Merci d'attendre le traitement de la vidéo (${percent}%)`);
    } else if (!isComplete(unpublished)) {
      showToast(fillInput);
    } else if (!busy && (await sending.run((follow) => publish(unpublished, follow)))) {
      leave();
      // Where the member had left before, nobody else does.
      if (voice.clip) void deleteFile(voice.clip);
    }
  }

  return {
    form,
    change,
    goOnWith,
    attachment,
    voice,
    sending,
    /** With files it takes a while to send. */
    isHeavy: Boolean(attachment.media || voice.clip || form.photos.some(Boolean)),
    busy,
    ready: isComplete(unpublished),
    publish: () => void publishNow(),
  };
}

import { isVideo, voiceFile } from '../../shared/media/sentFiles';
import { hashtagsIn } from '../../shared/media/typedTags';
import type { Upload } from '../../shared/net/requests';
import { percentEncoded } from '../../shared/net/requests';
import { namedIn } from '../../shared/ui/links';
import type { Form, Visibility } from './form';
import { continuedBy } from './form';

/** Enough to be published; what the service itself asks for comes on top. */
export function isComplete({ kind, subject, answers, media, voice, gif }: Form): boolean {
  if (kind === 'poll') return Boolean(subject && answers[0] && answers[1]);
  if (kind === 'opinion') return Boolean(subject || media || voice || gif);
  return Boolean(subject);
}

/** What a publication sends: only what its kind shows. */
export function publicationOf(form: Form, age: number | null): Pick<Upload, 'fields' | 'files'> {
  const { kind, subject, answers, media, voice, gif, photos, photosNumber, reaction } = form;
  const continued = continuedBy(form);
  const hashtags = hashtagsIn(subject);
  const mentions = namedIn(subject);
  const isPoll = kind === 'poll';
  const isDuel = kind === 'poll_photos';
  const isPost = kind === 'opinion';
  const shownMedia = isDuel ? null : media;

  return {
    fields: {
      typeContent: kind,
      privateContent: privacy[form.visibility],
      colorContent: form.color,
      age: ageBand(age),
      anonymous: form.visibility === 'anonymous',
      hashtags: hashtags.length ? { ...hashtags } : undefined,
      mediaType: shownMedia ? (isVideo(shownMedia) ? 'video' : 'image') : undefined,
      question: percentEncoded(subject),
      ...(isPoll && {
        ...numbered('answer', answers.map(percentEncoded)),
        limitContent: form.duration,
      }),
      ...(isPost && {
        emojiReactType: reaction.kind === 'bar' ? 1 : 0,
        selectedEmojiPack: reaction.chosen,
        gif: gif?.url,
      }),
      nbPhotosChoosen: isDuel ? photosNumber : undefined,
      userIdentify: mentions.length ? mentions.join(',') : undefined,
      threadParent: continued?.id,
      threadContentType: continued?.typeContent,
    },
    files: {
      mediaContent: shownMedia ?? undefined,
      audio: isPost && voice ? voiceFile(voice) : undefined,
      ...(isDuel &&
        numbered(
          'photo',
          photos.slice(0, photosNumber).map((photo) => photo ?? undefined),
        )),
    },
  };
}

const privacy: Record<Visibility, string> = {
  open: 'false',
  public: '0',
  private: '1',
  anonymous: 'false',
};

/** name1, name2 ... */
function numbered<Value>(name: string, values: readonly Value[]): Record<string, Value> {
  return Object.fromEntries(values.map((value, place) => [`${name}${place + 1}`, value]));
}

/** Statistics go by these: 2 for 15 to 17, 4 from 25 on, 3 for everybody else. */
function ageBand(age: number | null): string {
  if (age === null) return '';
  if (age === 0) return '1';
  if (age >= 25) return '4';
  return age >= 15 && age <= 17 ? '2' : '3';
}

const types = new Map(
  Object.entries({
    jpg: 'image/jpeg',
    jpeg: 'image/jpeg',
    png: 'image/png',
    gif: 'image/gif',
    webp: 'image/webp',
    heic: 'image/heic',
    heif: 'image/heif',
    avif: 'image/avif',
    mp4: 'video/mp4',
    m4v: 'video/mp4',
    mov: 'video/quicktime',
    webm: 'video/webm',
    mkv: 'video/x-matroska',
    '3gp': 'video/3gpp',
    avi: 'video/x-msvideo',
  }),
);

/** The media type that the ending of a name stands for; empty when it tells none. */
export function typeByName(name: string): string {
  return types.get(/\.(\w+)$/.exec(name)?.[1]?.toLowerCase() ?? '') ?? '';
}

/** Other apps name the files that they hand over: of a path only its end counts. */
export function ownName(name: string): string {
  return name.split(/[/\\]/).pop()!.trim() || 'media';
}

/** JPEG, PNG, TIFF, WebP, HEIF and AVIF. */
const photo =
  /^(\xFF\xD8\xFF|\x89PNG|II\*\0|MM\0\*|RIFF[^]{4}WEBP|[^]{4}ftyp(hei|hev|mif|msf|avi))/;

/** What a file is by its first letters, whatever it is called; undefined for films, sounds and others. */
export function pictureBy(start: string): 'gif' | 'photo' | undefined {
  if (start.startsWith('GIF8')) return 'gif';
  return photo.test(start) ? 'photo' : undefined;
}

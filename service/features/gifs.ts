/*
 * Serves pages from the built-in list of moving pictures, for trending and for search, through the
 * same function. Search text is lowercased before page compares it with title and words.
 */
import type { Feature, OpenCall } from '../feature';
import { movingPictures } from '../movingPictures';

/** The catalogue of GIFs, as its public interface answers. */
export const gifs: Feature = {
  open: {
    '/v1/gifs/trending': (call) => page(call, ''),
    '/v1/gifs/search': (call) => page(call, call.fields.text('q').toLowerCase()),
  },
};

function page({ fields, here }: OpenCall, wanted: string) {
  const offset = fields.number('offset');
  const found = [...movingPictures].filter(([, { title, words }]) =>
    `${title} ${words}`.toLowerCase().includes(wanted),
  );
  // A limit of 0 falls back to 25. An offset past the end gives an empty page.
  const data = found
    .slice(offset, offset + (fields.number('limit') || 25))
    .map(([id, { title, width, height }]) => {
      const url = `${here}/app/medias/gifs/${id}.gif`;
      // Sizes travel as text.
      const picture = { url, width: String(width), height: String(height) };
      return { id, title, images: { original: picture, downsized: picture, fixed_width: picture } };
    });
  // The total counts all matches and not just this page: with 60 found and an offset of 50, count
  // is 10 and total_count 60.
  const pagination = { offset, count: data.length, total_count: found.length };
  return { data, pagination, meta: { status: 200, msg: 'OK' } };
}

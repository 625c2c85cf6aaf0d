/** Reads a stretch of a file. */
type ReadPart = (at: number, length: number) => Promise<Uint8Array> | Uint8Array;

/** What takes the place of the bytes from `at` on. */
interface Patch {
  at: number;
  bytes: Uint8Array<ArrayBuffer>;
}

/** What to change in a file of that length. */
export type PatchesOf = (read: ReadPart, length: number) => Promise<Patch[]>;

/** Boxes that hold others, and those in which cameras write where, when and with what they filmed. */
const holders = ['moov', 'trak'];
const notes = ['udta', 'meta', 'uuid'];
const free = Uint8Array.from('free', (letter) => letter.charCodeAt(0));

/**
 * What empties the notes of an MP4 or QuickTime film. They keep their length, since the film counts
 * by the places of its bytes. Other kinds of films come from no camera.
 */
export async function withoutNotes(read: ReadPart, end: number, start = 0): Promise<Patch[]> {
  const patches: Patch[] = [];
  for (let at = start; at + 8 <= end;) {
    const { buffer, byteOffset, byteLength } = await read(at, 16);
    const head = new DataView(buffer, byteOffset, byteLength);
    const kind = String.fromCharCode(...[4, 5, 6, 7].map((place) => head.getUint8(place)));
    const length = head.getUint32(0);
    const isLong = length === 1 && byteLength === 16;
    const body = at + (isLong ? 16 : 8);
    const next = at + (isLong ? Number(head.getBigUint64(8)) : length || end - at);
    if (next < body || next > end) break;
    if (holders.includes(kind)) patches.push(...(await withoutNotes(read, next, body)));
    if (notes.includes(kind)) {
      patches.push({ at: at + 4, bytes: free }, { at: body, bytes: new Uint8Array(next - body) });
    }
    at = next;
  }
  return patches;
}

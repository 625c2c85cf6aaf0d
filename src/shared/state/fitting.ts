/** Letters: an Android phone writes longer texts too, but reads none of more than 2 MB again. */
const longest = 600_000;

interface Chat {
  idUser: string;
  /** Newest first. */
  datas: readonly object[];
}

/** The chats as a text that every phone can read: the longest ones lose what is oldest in them. */
export function fitting(chats: readonly Chat[]): string {
  const left = [...chats];
  const texts = left.map((chat) => JSON.stringify(chat));
  while (texts.reduce((sum, { length }) => sum + length, 0) > longest) {
    const most = texts.reduce(
      (at, { length }, place) => (length > texts[at]!.length ? place : at),
      0,
    );
    const { idUser, datas } = left[most]!;
    left[most] = { idUser, datas: datas.slice(0, Math.floor(datas.length / 2)) };
    texts[most] = JSON.stringify(left[most]);
  }
  return `[${texts.join()}]`;
}

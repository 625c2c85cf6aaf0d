interface Table {
  tag: string;
  data: Buffer;
}

/**
 * Gives a TrueType font its one name everywhere: iPhones find a font by the name written inside
 * it, Android phones by that of its file.
 */
export function renameFont(font: Buffer, name: string): Buffer {
  const tables = readTables(font).map((table) =>
    table.tag === 'name' ? { tag: 'name', data: nameTable(name) } : table,
  );
  return joinTables(font.readUInt32BE(0), tables);
}

function readTables(font: Buffer): Table[] {
  return Array.from({ length: font.readUInt16BE(4) }, (_, i) => {
    const entry = 12 + 16 * i;
    const offset = font.readUInt32BE(entry + 8);
    return {
      tag: font.toString('latin1', entry, entry + 4),
      data: font.subarray(offset, offset + font.readUInt32BE(entry + 12)),
    };
  });
}

function nameTable(name: string): Buffer {
  // Family, style, full name, PostScript name.
  const names = [
    [1, name],
    [2, 'Regular'],
    [4, name],
    [6, name],
  ] as const;
  const head = Buffer.alloc(6 + 12 * names.length);
  head.writeUInt16BE(names.length, 2);
  head.writeUInt16BE(head.length, 4);
  const texts: Buffer[] = [];
  let offset = 0;
  names.forEach(([id, value], i) => {
    const text = Buffer.from(value, 'utf16le').swap16();
    // Windows, Unicode, English.
    [3, 1, 0x409, id, text.length, offset].forEach((field, j) =>
      head.writeUInt16BE(field, 6 + 12 * i + 2 * j),
    );
    texts.push(text);
    offset += text.length;
  });
  return Buffer.concat([head, ...texts]);
}

function joinTables(version: number, tables: Table[]): Buffer {
  const count = tables.length;
  const power = Math.floor(Math.log2(count));
  const head = Buffer.alloc(12 + 16 * count);
  head.writeUInt32BE(version, 0);
  head.writeUInt16BE(count, 4);
  head.writeUInt16BE(16 * 2 ** power, 6);
  head.writeUInt16BE(power, 8);
  head.writeUInt16BE(16 * (count - 2 ** power), 10);

  const parts = [head];
  let offset = head.length;
  let headTable = 0;
  tables.forEach(({ tag, data }, i) => {
    const padded = Buffer.concat([data, Buffer.alloc(-data.length & 3)]);
    if (tag === 'head') {
      headTable = offset;
      padded.writeUInt32BE(0, 8);
    }
    head.write(tag, 12 + 16 * i, 'latin1');
    head.writeUInt32BE(sum(padded), 16 + 16 * i);
    head.writeUInt32BE(offset, 20 + 16 * i);
    head.writeUInt32BE(data.length, 24 + 16 * i);
    parts.push(padded);
    offset += padded.length;
  });
  const font = Buffer.concat(parts);
  font.writeUInt32BE((0xb1b0afba - sum(font)) >>> 0, headTable + 8);
  return font;
}

function sum(data: Buffer): number {
  let total = 0;
  for (let i = 0; i < data.length; i += 4) total = (total + data.readUInt32BE(i)) >>> 0;
  return total;
}

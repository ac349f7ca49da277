import { crc32, deflateSync } from 'node:zlib';

/** A rectangle: left, top, width, height and colour (0xrrggbb). It covers those that come before it. */
export type Box = [x: number, y: number, width: number, height: number, colour: number];

function chunk(type: string, data: Buffer): Buffer {
  const bytes = Buffer.alloc(data.length + 12);
  bytes.writeUInt32BE(data.length);
  bytes.write(type, 4);
  data.copy(bytes, 8);
  bytes.writeUInt32BE(crc32(bytes.subarray(4, -4)), data.length + 8);
  return bytes;
}

/** A PNG picture made of boxes, in up to 256 colours. The first box's colour is the background. */
export function png(width: number, height: number, boxes: Box[]): Buffer<ArrayBuffer> {
  const colours = [...new Set(boxes.map((box) => box[4]))];
  const palette = Buffer.alloc(colours.length * 3);
  colours.forEach((colour, index) => palette.writeUIntBE(colour, index * 3, 3));

  // Each row begins with a byte that names its filter. It stays 0, for "none".
  const rows = Buffer.alloc((width + 1) * height);
  for (const [x, y, across, down, colour] of boxes) {
    const index = colours.indexOf(colour);
    for (let row = y; row < y + down; row++) {
      const start = row * (width + 1) + 1 + x;
      rows.fill(index, start, start + across);
    }
  }

  const header = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 8, 3, 0, 0, 0]);
  header.writeUInt32BE(width);
  header.writeUInt32BE(height, 4);
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    chunk('PLTE', palette),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

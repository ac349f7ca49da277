import { type Box, png } from './png.ts';

const [WIDTH, HEIGHT] = [512, 384];
const [WHITE, INK, STEEL, SKY] = [0xffffff, 0x2b2f2c, 0xb8bcc0, 0xbfe0f2];

const times = (count: number, boxes: (index: number) => Box[]) =>
  Array.from({ length: count }, (_, index) => boxes(index)).flat();

function room(wall: number, floor: number): Box[] {
  return [
    [0, 0, WIDTH, HEIGHT, wall],
    [0, 336, WIDTH, 48, floor],
    [308, 56, 128, 120, WHITE],
    ...times(2, (pane) => [[314 + pane * 61, 62, 55, 108, SKY]]),
  ];
}

export function kitchen(wall: number, upper: number, lower: number): Box[] {
  return [
    ...room(wall, 0xc9b08f),
    ...times(60, (tile) => [[32 + (tile % 20) * 22 + 4, 180 + Math.floor(tile / 20) * 13, 20, 11, WHITE]]),
    ...times(2, (door) => [
      [32 + door * 66, 44, 63, 112, upper],
      [84 + door * 21, 126, 4, 22, STEEL],
    ]),
    [208, 20, 36, 92, STEEL],
    [176, 112, 100, 18, STEEL],
    [40, 322, 432, 14, INK],
    ...times(7, (door) => [
      [32 + door * 64, 234, 62, 90, lower],
      [49 + door * 64, 244, 28, 4, STEEL],
    ]),
    [26, 220, 458, 12, INK],
    [186, 215, 80, 5, INK],
    [196, 197, 28, 18, 0xb5532f],
    [370, 188, 5, 32, STEEL],
    [350, 188, 22, 5, STEEL],
  ];
}

const bareRoom: Box[] = [
  ...room(0xd8d2c4, 0x9a958b),
  ...times(30, (brick) => {
    const course = Math.floor(brick / 5);
    return [[30 + (brick % 5) * 38 + (course % 2) * 18, 228 + course * 18, 35, 15, 0xb0674a]];
  }),
  [366, 232, 6, 104, 0x5f7f96],
  [346, 232, 26, 6, 0x5f7f96],
  ...times(2, (socket) => [
    [110 + socket * 70, 150, 34, 24, WHITE],
    [122 + socket * 70, 158, 10, 8, INK],
  ]),
];

const floorPlan: Box[] = [
  [0, 0, WIDTH, HEIGHT, WHITE],
  ...times(32, (line) => [[line * 16, 0, 1, HEIGHT, 0xe2ecf4]]),
  ...times(24, (line) => [[0, line * 16, WIDTH, 1, 0xe2ecf4]]),
  [80, 64, 368, 272, INK],
  [88, 72, 352, 256, WHITE],
  [340, 328, 72, 8, WHITE],
  [260, 64, 104, 8, SKY],
  ...times(6, (unit) => [[90 + unit * 58, 74, 56, 52, 0xcfe3d7]]),
  ...times(3, (unit) => [[90, 128 + unit * 58, 56, 56, 0xcfe3d7]]),
  [272, 84, 40, 32, STEEL],
  ...times(4, (burner) => [[100 + (burner % 2) * 22, 196 + Math.floor(burner / 2) * 22, 14, 14, INK]]),
  [80, 39, 368, 2, 0xb3261e],
  [55, 64, 2, 272, 0xb3261e],
  ...times(2, (end) => [
    [80 + end * 366, 32, 2, 16, 0xb3261e],
    [48, 64 + end * 270, 16, 2, 0xb3261e],
  ]),
];

const DRAWINGS = {
  'green-kitchen': kitchen(0xefe9dd, 0xfaf7f0, 0x3f6b57),
  'walnut-kitchen': kitchen(0xe6e2dc, 0x9a6b45, 0x6e4a30),
  'blue-kitchen': kitchen(0xf1ede6, 0x9db4c8, 0x2f4b68),
  'bare-room': bareRoom,
  'floor-plan': floorPlan,
};

export type Drawing = keyof typeof DRAWINGS;

export const pictureOf = (boxes: Box[]) => new Blob([png(WIDTH, HEIGHT, boxes)], { type: 'image/png' });

const drawn = new Map<Drawing, Blob>();

/** A sample picture. It is drawn once, and then shared by all back ends of the process. */
export function samplePicture(name: Drawing): Blob {
  const picture = drawn.get(name) ?? pictureOf(DRAWINGS[name]);
  drawn.set(name, picture);
  return picture;
}

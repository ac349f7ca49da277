import type { Area } from '../../area.ts';
import { kitchen, pictureOf } from '../../seed/drawings.ts';
import type { Box } from '../../seed/png.ts';

const [PAPER, WALL, FLOOR, UNIT] = [0xffffff, 0x2b2f2c, 0xf4f2ee, 0x3f6b57];

/** A room from above, in the middle of the picture. */
function room(width: number, depth: number): Box[] {
  const [x, y] = [256 - width / 2, 192 - depth / 2];
  return [
    [0, 0, 512, 384, PAPER],
    [x - 6, y - 6, width + 12, depth + 12, WALL],
    [x, y, width, depth, FLOOR],
    [256 - 30, y + depth, 60, 6, PAPER],
  ];
}

const RUNS = {
  back: [96, 52, 320, 56, UNIT],
  left: [96, 52, 56, 280, UNIT],
  right: [360, 52, 56, 280, UNIT],
  island: [196, 180, 120, 72, UNIT],
} satisfies Record<string, Box>;

const LAYOUTS: Record<string, (keyof typeof RUNS)[]> = {
  'Straight Kitchen': ['back'],
  'L Kitchen': ['back', 'left'],
  'Parallel Kitchen': ['left', 'right'],
  'U Shaped Kitchen': ['back', 'left', 'right'],
  'Straight with Island': ['back', 'island'],
  'L with Island': ['back', 'left', 'island'],
  'U with Island': ['back', 'left', 'right', 'island'],
};

/** The colours of the wall units and of the base units. */
// prettier-ignore
const KITCHENS: Record<string, [number, number]> = {
  'MODERN 1A': [0xffffff, 0x2f4b68], 'MODERN 2': [0xf2c14e, 0x3a3d40], 'MODERN 3': [0xffffff, 0x1f7a78],
  'MODERN 3A': [0xb8bcc0, 0x1f7a78], 'MODERN 4': [0x3a3d40, 0xb3261e], 'Minimalistic': [0xfaf7f0, 0xfaf7f0],
  'CLASSIC 1': [0x9a6b45, 0x6e4a30], 'CLASSIC 2': [0xf3e7cf, 0x8a5a3a], 'CLASSIC 2A': [0xf3e7cf, 0x5d7052],
  'CLASSIC 3': [0x7a3b2e, 0x7a3b2e], 'Wooden 1': [0x6e4a30, 0x6e4a30], 'Wooden 02': [0xc79a5f, 0xc79a5f],
  'MATT 1': [0x8fa98f, 0x8fa98f], 'MATT 2': [0x2f4b68, 0x2f4b68], 'MATT 3': [0xf3e7cf, 0xf3e7cf],
  'GLOSS 1': [0xffffff, 0xffffff], 'GLOSS 2': [0xc4302b, 0xc4302b], 'GLOSS 3': [0x45494d, 0x45494d],
  'TEXTURE 1': [0x9a958b, 0x9a958b], 'TEXTURE 2': [0xd9c9a8, 0xd9c9a8], 'TEXTURE 3': [0x5c6670, 0x5c6670],
  'TEXTURE 4': [0xffffff, 0x5c6670],
};

function drawing(name: string): Box[] | undefined {
  const [, width, depth] = /^(\d\d?)x(\d\d?)$/.exec(name) ?? [];
  if (width) return room(Math.min(Number(width), 16) * 24, Math.min(Number(depth), 14) * 24);
  const [runs, colours] = [LAYOUTS[name], KITCHENS[name]];
  if (runs) return [...room(320, 280), ...runs.map((run) => RUNS[run])];
  return colours && kitchen(0xe6e2dc, ...colours);
}

/**
 * The pictures of the auto proposal, drawn when the app asks for them. This area must stand before `files`,
 * which would look for them among the stored files.
 */
export const proposalPictures: Area = {
  operations: {
    'GET /v1/zivav_blob_url/roderero/auto-proposal/:file': ({ params }) => {
      const boxes = drawing((params.file ?? '').replace(/\.png$/, ''));
      return boxes ? new Response(pictureOf(boxes)) : new Response('No such file', { status: 404 });
    },
  },
};

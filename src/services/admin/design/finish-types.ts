export const OTHERS = 'Others';

// prettier-ignore
const KITCHEN = [
  'PPU', 'GGL', 'PU', 'Acrylic', 'Brivane', 'Veneer', 'Sorvel', 'Duvessa', 'Orvento', 'Ceramic', '5 Pc Vineer',
  'Solid Wood', 'Corian', '4 SEB', 'Kestro', OTHERS,
];

const BY_PROJECT_TYPE = new Map([
  ['MODULAR', KITCHEN],
  ['CIVIL', KITCHEN],
  ['WARDROBE', ['Zivav Sliding', 'Kestro Hinge', 'Rovelta', OTHERS]],
]);

/** The finishes that a project type offers. A type without its own list gets that of a modular kitchen. */
export const getFinishType = (projectType: unknown): readonly string[] =>
  BY_PROJECT_TYPE.get(String(projectType).toUpperCase()) ?? KITCHEN;

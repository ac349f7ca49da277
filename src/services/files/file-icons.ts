import type { FileKind } from './file-names';

const drawing = (name: string) => `assets/imgs/files/${name}.svg`;

export const pdfIcon = drawing('pdf');
export const textIcon = drawing('text');
export const kitIcon = drawing('kit');
export const zipIcon = drawing('zip');
export const pptIcon = drawing('ppt');
export const wordIcon = drawing('word');
export const excelIcon = drawing('excel');
export const videoIcon = drawing('video');

const BY_KIND: Partial<Record<FileKind, string>> = {
  pdf: pdfIcon,
  text: textIcon,
  kit: kitIcon,
  zip: zipIcon,
  ppt: pptIcon,
  word: wordIcon,
  excel: excelIcon,
  video: videoIcon,
};

/** What stands for a file that isn't shown itself. */
export const fileIcon = (kind?: FileKind) => (kind && BY_KIND[kind]) ?? drawing('other');

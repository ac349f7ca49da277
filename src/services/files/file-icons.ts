import type { FileKind } from './file-names';

const drawing = (name: string) => `assets/imgs/files/${name}.svg`;

export const kitIcon = drawing('kit');

/** What stands for a file that isn't shown itself. */
export const fileIcon = (kind?: FileKind) => drawing(kind && kind !== 'picture' ? kind : 'other');

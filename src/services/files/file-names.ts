/** The last segment of a link, without its query. `blank` is what stands for "%20". */
export function fileNameOf(link: string, blank: ' ' | '' | '%20' = ' '): string {
  const [path = ''] = link.split('?');
  return path.slice(path.lastIndexOf('/') + 1).replaceAll('%20', blank);
}

/** Compared exactly, in these cases only. */
const EXTENSIONS = {
  picture: ['jpg', 'jpeg', 'png', 'PNG'],
  pdf: ['pdf'],
  text: ['txt'],
  kit: ['kit', 'KIT'],
  zip: ['zip'],
  ppt: ['ppt', 'pptx'],
  word: ['doc', 'docx'],
  excel: ['csv', 'xlsx', 'xls'],
  video: ['mp4', 'avi', 'flv', 'vob', 'gif', 'mkv'],
};

export type FileKind = keyof typeof EXTENSIONS;

export function fileKind(link: string): FileKind | undefined {
  const extension = fileNameOf(link).split('.').at(-1) ?? '';
  return (Object.keys(EXTENSIONS) as FileKind[]).find((kind) => EXTENSIONS[kind].includes(extension));
}

const drawing = (name) => `assets/imgs/files/${name}.svg`;
const pdfIcon = drawing('pdf');
const textIcon = drawing('text');
export const kitIcon = drawing('kit');
const zipIcon = drawing('zip');
const pptIcon = drawing('ppt');
const wordIcon = drawing('word');
const excelIcon = drawing('excel');
const videoIcon = drawing('video');
const BY_KIND = {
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
export const fileIcon = (kind) => (kind && BY_KIND[kind]) ?? drawing('other');

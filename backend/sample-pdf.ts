/** A text as a PDF needs it: the standard fonts know Latin-1 only, and a bare bracket would end the text. */
const literal = (text: string) =>
  `(${text
    .replaceAll('₹', 'Rs. ')
    .replace(/[^ -~\xa0-\xff]/g, '?')
    .replace(/[\\()]/g, '\\$&')})`;

/** A real PDF of one A4 page. The first line is its heading; lines are not wrapped. */
export function samplePdf(lines: string[]): Blob {
  const [heading = '', ...body] = lines;
  const text = [
    `BT /F1 18 Tf 56 780 Td ${literal(heading)} Tj`,
    '/F1 11 Tf 18 TL 0 -12 Td',
    ...body.map((line) => `${literal(line)} '`),
    'ET',
  ].join('\n');
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
  ];

  let pdf = '%PDF-1.4\n';
  let index = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`;
  objects.forEach((object, position) => {
    index += `${String(pdf.length).padStart(10, '0')} 00000 n \n`;
    pdf += `${position + 1} 0 obj\n${object}\nendobj\n`;
  });
  const trailer = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${pdf.length}\n%%EOF\n`;
  return new Blob([Buffer.from(pdf + index + trailer, 'latin1')], { type: 'application/pdf' });
}

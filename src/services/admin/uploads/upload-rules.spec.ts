import { describe, expect, it } from 'vitest';
import type { CommentRecord } from '../../records/documents/comment';
import { linkOf } from '../../requests/replies';
import { RequestFailure, TimeoutError } from '../../requests/send';
import { mayBeRetried, namesOf, sizeWarning, uploadLogRecord } from './upload-rules';
import { listedName, uploadedFileRows } from './uploaded-file';

describe('an upload', () => {
  it.each([
    ['camera', 'file:///cache/IMG-42.jpg', 'IMG-42.jpg', 'IMG_42'],
    ['camera', 'IMG_7.jpg', 'IMG_7.jpg', 'IMG_7'],
    ['library', 'IMG_site view_1.jpg', 'site view_1.jpg', 'site_view_1'],
    ['library', 'plain.jpg', 'plain.jpg', 'plain'],
    ['library', 'IMG_.jpg', 'IMG_.jpg', 'IMG_'],
    ['library', 'my_scan', 'my_scan', 'my_scan'],
    ['chooser', 'Site plan (final).v2.pdf', 'Site plan (final).v2.pdf', 'Site_plan__final__v2'],
    ['chooser', '.kit', '.kit', '_kit'],
  ] as const)('from the %s, "%s" is named "%s" and stored as "%s"', (source, name, fullName, storedName) => {
    expect(namesOf(name, source)).toEqual({ fullName, storedName });
  });

  it.each([
    [{ status: 'success', assetUrl: 'a' }, 'a', false],
    [{ status: 200, assetUrl: 'a' }, 'a', false],
    [{ status: '200', assetUrl: 'a' }, 'a', false],
    [{ status: 'success' }, undefined, false],
    [{ status: 'failed', assetUrl: 'a' }, undefined, false],
    [false, undefined, false],
    [new RequestFailure(500, 'Internal Server Error'), undefined, false],
    [new RequestFailure(405, 'Method Not Allowed'), undefined, true],
    [new TimeoutError(), undefined, true],
  ])('with the reply %j has the link %s, and may be retried: %s', (reply, link, retried) => {
    expect([linkOf(reply), mayBeRetried(reply)]).toEqual([link, retried]);
  });

  it('is logged with only the characters that the logger takes', () => {
    expect(
      uploadLogRecord('IMAGE_UPLOAD', 'a', { status: 'success', assetUrl: 'f/a_1.pdf' }, 12),
    ).toMatchObject({
      OUTPUT: '  status : success   assetUrl : f/a_1 pdf  ',
      RESPONSE_TIME: '12',
      LOGGER_LEVEL: 'SUCCESS',
    });
  });

  it.each([
    [undefined, 14.5, 'upload a file name as: planof size 15MB,'],
    ['same image', 14.4, 'upload a file of size 14MB,'],
  ] as const)('warns of its size (%s, %d MB)', (unnamed, megabytes, text) => {
    expect(sizeWarning([{ unnamed, storedName: 'plan', bytes: megabytes * 2 ** 20 }]).message).toContain(
      text,
    );
  });
});

describe('a recorded file', () => {
  it.each([
    ['https://store/x/a%252Fb%252FPlan%2520A%20B.pdf', 'Plan A B.pdf'],
    ['https://store/x/a%252F%25E0%25A4%2598%25E0%25A4%25B0.pdf', 'घर.pdf'],
    [`https://store/${'n'.repeat(60)}`, 'n'.repeat(50)],
  ])('%s is listed as %s', (link, name) => expect(listedName(link)).toBe(name));

  it('has a row for each link, with empty texts for missing keys', () => {
    const comment = (ATTACHMENT_URL: string[]) =>
      ({
        COMMENT_DETAILS: { ATTACHMENT_URL, KEYS: [], UPDATE_TIMESTAMP: '20200517093000' },
      }) as unknown as CommentRecord;
    expect(uploadedFileRows([comment(['s/a', 's/b']), comment([]), comment(['s/c'])])).toMatchObject([
      {
        URL: 's/a',
        COUNT: 1,
        UPDATE_TIMESTAMP: '17-05-2020',
        COMMNENTED_DOCUMENT_TYPE: '',
      },
      { URL: 's/b', COUNT: 2 },
      { URL: 's/c', COUNT: 3 },
    ]);
  });
});

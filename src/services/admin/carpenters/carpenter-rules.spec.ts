import { expect, it } from 'vitest';
import { firstFailure } from '../../writes/submitter';
import { carpenterChecks, folderName } from './carpenter-rules';

const IMPROPER = 'Specify a proper Email Id';

it.each([
  ['', '', 'Please Specify Mobile Number'],
  ['98123', 'a@b.in', 'Mobile Number should be of 10 digits'],
  ['+91', 'a@b.in', 'Mobile Number cannot accept any character value'],
  ['9812345670', '', 'Please Specify Email Id'],
  ['9812345670', 'a@localhost', IMPROPER],
  ['9812345670', 'a@b.c', IMPROPER],
  ['9812345670', 'a..b@c.in', IMPROPER],
  ['9812345670', '.a@c.in', IMPROPER],
  ['9812345670', 'a@c.in ', IMPROPER],
  ['9812345670', 'a@[10.0.0.1]', undefined],
  ['9812345670', "O'Neil+work@wood-works2.co.in", undefined],
  ['9812345670', '"a b"@c.in', undefined],
])('the phone "%s" with the e-mail "%s" gives %s', (primaryMob, email, message) => {
  expect(firstFailure(carpenterChecks({ primaryMob, email }))).toBe(message);
});

it.each([
  ['R. K. Suthar', 'R. K. Suthar'],
  ['../a\\b', '.._a_b'],
  ['..', '_'],
  ['', '_'],
])('the name "%s" is the folder "%s"', (name, folder) => expect(folderName(name)).toBe(folder));

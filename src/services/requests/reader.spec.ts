import { describe, expect, it } from 'vitest';
import { answerOf, answerOrNone, rowsOf } from './answers';
import { day } from './day-reader';
import {
  amount,
  asItCame,
  choice,
  flag,
  id,
  type Kind,
  list,
  needed,
  number,
  optional,
  places,
  record,
  text,
} from './reader';
import { RequestFailure } from './send';

const note = record({
  TITLE: text,
  AMOUNT: amount,
  LINKS: list(text),
  AUTHOR: optional(text),
});

const ODD = [null, undefined, '', 'null', 'undefined', 12, 'a word', true, {}, [], [null, 'a', 7]];

describe('a field reads odd values', () => {
  const NONE = undefined;
  // prettier-ignore
  const expected: Record<string, [Kind<unknown>, unknown[]]> = {
    text:   [text,            [NONE, NONE, NONE, NONE, NONE, '12', 'a word', 'true', NONE, NONE, NONE]],
    id:     [id,              [NONE, NONE, NONE, NONE, NONE, 12,   'a word', 'true', NONE, NONE, NONE]],
    amount: [amount,          [NONE, NONE, NONE, NONE, NONE, 12,   'a word', 'true', NONE, NONE, NONE]],
    number: [number,          [NONE, NONE, NONE, NONE, NONE, 12,   NONE,     NONE,   NONE, NONE, NONE]],
    day:    [day,             [NONE, NONE, NONE, NONE, NONE, NONE, NONE,     NONE,   NONE, NONE, NONE]],
    choice: [choice('a word'),[NONE, NONE, NONE, NONE, NONE, NONE, 'a word', NONE,   NONE, NONE, NONE]],
    flag:   [flag,            [NONE, NONE, NONE, NONE, NONE, false, false,   true,   NONE, NONE, NONE]],
    list:   [list(text),      [NONE, NONE, NONE, NONE, NONE, NONE, NONE,     NONE,   NONE, [], ['a', '7']]],
    record: [note,            [NONE, NONE, NONE, NONE, NONE, NONE, NONE,     NONE,   NONE, NONE, NONE]],
  };

  it.each(Object.entries(expected))('as %s', (_, [kind, values]) => {
    expect(ODD.map((value) => kind.read(value))).toEqual(values);
  });

  it.each([
    ['2024-03-05', '2024-03-05'],
    ['2024-03-05 14:07:09', '2024-03-05 14:07:09'],
    ['2024/03/05 00:00:00', '2024-03-05'],
    [20240305140709, '2024-03-05'],
    ['05-Mar-2024', '2024-03-05'],
    ['5/3/2024 14:07', '2024-03-05'],
    [' March 5, 2024', '2024-03-05'],
    ['0000-00-00', undefined],
    ['0000/00/00 00:00:00', undefined],
    ['00-00-0000', undefined],
    ['45356', undefined],
    ['2024', undefined],
    ['soon, or in week 51', undefined],
  ])('%s as a day', (value, expectedDay) => {
    expect(day.read(value)).toBe(expectedDay);
  });
});

it.each([
  ['3,85,000', '385000'],
  ['500 Rs', '500'],
  ['1500.0000', '1500.0000'],
])('%s as an amount', (value, plain) => expect(amount.read(value)).toBe(plain));

describe('a record', () => {
  const odd = { TITLE: 42, AMOUNT: 'null', LINKS: [null, 'a'], AUTHOR: null, ID: 7 };

  it('has every field that is not optional, and keeps those that it does not know', () => {
    expect({ ...note.read(odd) }).toMatchObject({ TITLE: '42', AMOUNT: '', LINKS: ['a'], ID: 7 });
    expect(note.read(odd)?.AUTHOR).toBeUndefined();
    expect(note.read({ AUTHOR: '' })?.AUTHOR).toBe('');
    expect(note.read({ ID: 7 })).toMatchObject({ TITLE: '', AMOUNT: '', LINKS: [], ID: 7 });
  });

  it('is not copied when it is sound', () => {
    const sound = { TITLE: 'a', AMOUNT: '12.50', LINKS: ['a'] };
    expect(note.read(sound)).toBe(sound);
  });

  it('goes back as it came, but for what was changed since', () => {
    const changed = { ...note.read(odd)!, TITLE: 'new' };
    expect(JSON.parse(JSON.stringify(asItCame(changed)))).toEqual({ ...odd, TITLE: 'new' });
    const { LINKS, ...rest } = changed;
    expect(LINKS).toEqual(['a']);
    expect(asItCame(rest)).not.toHaveProperty('LINKS');
    expect(JSON.parse(JSON.stringify(asItCame(note.read({ ID: 7 }))))).toEqual({ ID: 7 });
  });

  it('counts as none without a needed field', () => {
    const option = list(record({ VALUE: needed(text) }));
    const sound = { VALUE: 'a' };
    expect(option.read([{ VALUE: null }, { ID: 1 }, sound, 'b', null])).toEqual([sound]);
  });

  it('is found in its place behind one that holds nothing', () => {
    const keys = places(record({ ID: text }), { ID: '' });
    expect(keys.read([null, { ID: 'a' }])).toEqual([{ ID: '' }, { ID: 'a' }]);
  });
});

describe('a reply', () => {
  const row = { TITLE: 'a', AMOUNT: 1, LINKS: [] };
  const refusal = { SUCCESS: 0, USER_DATA: 'Locked' };

  it.each([
    { reply: { SUCCESS: 1, USER_DATA: [row, null, {}] }, listed: [row], answer: [row] },
    { reply: { SUCCESS: 1, USER_DATA: [] }, listed: [], answer: [] },
    { reply: { SUCCESS: 1, USER_DATA: null }, listed: [] },
    { reply: { SUCCESS: 1, USER_DATA: '' }, listed: [] },
    { reply: { SUCCESS: 1, USER_DATA: {} }, listed: [] },
    { reply: { SUCCESS: 1, USER_DATA: undefined }, listed: [] },
    { reply: null, listed: [] },
    { reply: refusal, listed: [] },
  ])('$reply', ({ reply, listed, answer }) => {
    expect(rowsOf(note)(reply)).toEqual(listed);
    const gate = () => answerOf(list(note))(reply);
    if (answer) expect(gate()).toEqual(answer);
    else expect(gate).toThrow('Request failed');
  });

  const refusedWith = (USER_DATA: unknown) => ({ SUCCESS: 0, USER_DATA });
  it.each([
    'NO DATA FOUND',
    'NO_DATA_FOUND',
    'No record found',
    'No payment details found.',
    'No Data',
    'Data not found',
    [],
  ])('that refuses with %j finds none, whatever its status', async (reason) => {
    const reply = refusedWith(reason);
    expect(await answerOrNone(list(note), Promise.resolve(reply))).toEqual([]);
    const badRequest = Promise.reject(new RequestFailure(400, 'Bad Request', reply));
    expect(await answerOrNone(list(note), badRequest)).toEqual([]);
  });

  it.each([
    [{ SUCCESS: 1, USER_DATA: '' }, true],
    [{ SUCCESS: 1, USER_DATA: null }, true],
    [{ SUCCESS: 1 }, false],
    [refusedWith('Locked'), false],
    [refusedWith('No connection to the data store'), false],
    [refusedWith('Service not available'), false],
    [refusedWith('No such user exist'), false],
    [refusedWith(''), false],
    [null, false],
  ])('of a lookup, %j, finds none: %s', async (reply, isNone) => {
    const look = answerOrNone(list(note), Promise.resolve(reply));
    if (isNone) expect(await look).toEqual([]);
    else await expect(look).rejects.toThrow();
  });
});

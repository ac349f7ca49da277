import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { Dialogs } from '../feedback/dialogs';
import { Toasts } from '../feedback/toasts';
import { HttpHelper } from '../requests/http-helper';
import { failureText, RECORDED_MEANWHILE, refusal } from '../requests/replies';
import { RequestFailure, TimeoutError } from '../requests/send';
import { OpenViews } from '../views/open-views';
import { Changes } from './changes';
import { onlyOne, SAVED_BEFORE } from './only-one';
import { type Attempt, CANT_TELL, type Write, Writes } from './writes';

const LOST = new RequestFailure(504, 'Gateway Timeout', '<h1>Sorry</h1>');

/** What the service has stored in a test. */
let stored: unknown[];
let questions: string[];
let answer: boolean;
let toasts: string[];
let http: { currentGeneration: number };
let tapped: number | undefined;
let writes: Writes;

beforeEach(() => {
  [stored, questions, answer, toasts, http] = [[], [], true, [], { currentGeneration: 0 }];
  tapped = undefined;
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const ask = (question: string) => Promise.resolve(questions.push(question) && answer);
  TestBed.configureTestingModule({
    providers: [
      { provide: HttpHelper, useValue: http },
      { provide: Dialogs, useValue: { askAmidst: ask } },
      { provide: OpenViews, useValue: { stepOn: () => tapped && { tapped, storedLate: () => undefined } } },
      { provide: Toasts, useValue: { of: () => ({ showToast: (text: string) => toasts.push(text) }) } },
    ],
  });
  writes = TestBed.inject(Writes);
});

/** A write whose request is stored, unless told otherwise, and whose record is found by its content. */
const recordOf = (
  record: string,
  {
    ends,
    isStored = true,
    ...how
  }: { ends?: unknown; isStored?: boolean } & Partial<Write<string, unknown>> = {},
): Write<string, unknown> => ({
  kind: 'visit',
  entries: record,
  send: () => {
    if (isStored) stored.push(record);
    return ends ? Promise.reject(ends as Error) : Promise.resolve(record);
  },
  find: () => Promise.resolve(stored.includes(record) ? record : undefined),
  ...how,
});

/** What the user is told: "saved", or why not. */
const ending = (write: Write<string, unknown>, about = '1') =>
  writes.write(about, write).then(
    () => 'saved',
    (failure: Error) => ((failure as RequestFailure).statusText === 'Unclear' ? 'unclear' : failure.name),
  );

/** As `ending`, while the clock goes on. */
async function told(write: Write<string, unknown>, about?: string): Promise<string> {
  let end = '';
  void ending(write, about).then((told) => (end = told));
  for (let waited = 0; !end && waited < 100; waited++) await vi.advanceTimersByTimeAsync(waited);
  return end || 'nothing';
}

const MAYBE = 'The last try got no answer, and may have been saved. Do you want to send it again?';
const ANOTHER = expect.stringContaining('Do you want to save this one too?') as string;

describe('a request that ends badly', () => {
  it.each<[string, unknown, boolean, string]>([
    ['with the answer of a gateway', LOST, true, 'saved'],
    ['without a network', new RequestFailure(0, 'Unknown Error'), true, 'saved'],
    ['with no answer in time', new TimeoutError(), true, 'saved'],
    ['with a page in place of a reply', new RequestFailure(200, 'OK', { text: '<h1>' }), true, 'saved'],
    ['with a page of a failed server', new RequestFailure(500, '', '<h1>'), true, 'saved'],
    ['without being stored', LOST, false, 'RequestFailure'],
    ['with a refusal', refusal('The site is locked'), true, 'RequestFailure'],
    [
      'with a failure that the service names',
      new RequestFailure(500, '', { USER_DATA: 'Out of order' }),
      true,
      'RequestFailure',
    ],
    ['with a status that says who is at fault', new RequestFailure(400, '', '<h1>'), true, 'RequestFailure'],
  ])('%s is looked for only where the service has not spoken', async (_, ends, isStored, expected) => {
    expect(await told(recordOf('a', { ends, isStored }))).toBe(expected);
  });

  it('with an empty reply is looked for too, where that is possible', async () => {
    const send = () => Promise.resolve(null as unknown as string);
    const found = { find: () => Promise.resolve('b') };
    expect(await told(recordOf('a', { send }))).toBe('RequestFailure');
    expect(await told(recordOf('b', { send, kind: 'delivery', ...found }))).toBe('saved');
    expect(await told(recordOf('c', { send, kind: 'cross lead', find: undefined }))).toBe('saved');
  });

  it('may have been saved, where the look fails or nobody can look', async () => {
    const failing = { find: () => Promise.reject(new TimeoutError()) };
    expect(await told(recordOf('a', { ends: LOST, ...failing }))).toBe('unclear');
    expect(await told(recordOf('b', { ends: LOST, kind: 'cross lead', find: undefined }))).toBe('unclear');
    expect(
      await told(recordOf('c', { ends: LOST, kind: 'order', find: () => Promise.resolve(CANT_TELL) })),
    ).toBe('unclear');
  });
});

describe('after a try without a clear end', () => {
  /** A write without an answer, whose first look fails too, so that nobody knows yet whether it is stored. */
  const lost = (record: string, how: Partial<Write<string, unknown>> = {}) => {
    let looks = 0;
    const { find } = recordOf(record);
    const findLater = (ground: unknown) => (looks++ ? find!(ground) : Promise.reject(new TimeoutError()));
    return recordOf(record, { ends: LOST, find: findLater, ...how });
  };

  it.each<[string, Partial<Write<string, unknown>>, string, string[], string[]]>([
    ['the same is the same try', {}, 'a', [], ['a']],
    ['another one is asked about', {}, 'b', [ANOTHER], ['a', 'b']],
    ['so is a text, as long as nobody knows that it is stored', { another: 'repeats' }, 'a', [], ['a']],
    ['an update takes its place', { another: 'replaces' }, 'b', [], ['a', 'b']],
    ['so does one that nobody can look up', { another: 'replaces', find: undefined }, 'b', [], ['a', 'b']],
    [
      'its own question is enough',
      { before: async ({ ask, isCorrection }) => isCorrection && ask('Alike?') },
      'b',
      ['Alike?'],
      ['a', 'b'],
    ],
    ['what nobody can look up is asked about', { find: undefined }, 'a', [MAYBE], ['a', 'a']],
  ])('%s', async (_, how, next, asked, left) => {
    expect(await told(lost('a', how))).toBe('unclear');
    expect(await told(recordOf(next, how))).toBe('saved');
    expect(questions).toEqual(asked);
    expect(stored).toEqual(left);
  });

  it('nobody is asked about what is turned down anyway', async () => {
    await told(recordOf('a', { ends: LOST, find: undefined }));
    const before = () => Promise.reject(refusal(RECORDED_MEANWHILE));
    expect(await told(recordOf('b', { find: undefined, before }))).toBe('RequestFailure');
    expect(questions).toEqual([]);
  });

  it('a no ends the matter', async () => {
    answer = false;
    await told(lost('a'));
    expect(await told(recordOf('b'))).toBe('AlreadyTold');
    expect(await told(recordOf('c'))).toBe('saved');
    expect(questions).toHaveLength(1);
  });

  it('another one is asked about though its first try could not read what it rests on', async () => {
    await told(lost('a'));
    expect(await told(recordOf('b', { before: () => Promise.reject(LOST) }))).toBe('RequestFailure');
    expect(await told(recordOf('b'))).toBe('saved');
    expect(questions).toEqual([ANOTHER]);
  });

  it('it is found when it comes late, also by the try after the next', async () => {
    const late = recordOf('a', { ends: LOST, isStored: false });
    expect(await told(late)).toBe('RequestFailure');
    // The second try has a `find` of its own, which doesn't find the record of the first one.
    const second = recordOf('a', { ends: LOST, isStored: false, find: () => Promise.resolve(undefined) });
    expect(await told(second)).toBe('RequestFailure');
    stored.push('a');
    await vi.advanceTimersByTimeAsync(20_000);
    expect(toasts).toEqual([expect.stringContaining('has been saved after all')]);
    expect(await told(recordOf('a'))).toBe('saved');
    expect(stored).toEqual(['a']);
  });

  it('a text may be meant again once its author knows that the first is stored', async () => {
    const note = { another: 'repeats' } as const;
    await told(recordOf('a', { ends: LOST, isStored: false, ...note }));
    stored.push('a');
    await vi.advanceTimersByTimeAsync(20_000);
    expect(await told(recordOf('a', note))).toBe('saved');
    expect(questions).toEqual([ANOTHER]);
    expect(stored).toEqual(['a', 'a']);
  });

  it('another one that came late is not taken for it', async () => {
    for (const record of ['a', 'b']) await told(recordOf(record, { ends: LOST, isStored: false }));
    stored.push('a');
    expect(await told(recordOf('b'))).toBe('saved');
    expect(stored).toEqual(['a', 'b']);
  });

  it('nobody hears of it any more, or looks for it, once it is found at once', async () => {
    const find = vi.fn(() => Promise.resolve('a'));
    await told(recordOf('a', { ends: LOST, find }));
    expect(await told(recordOf('b'))).toBe('saved');
    expect(questions).toEqual([]);
    await vi.advanceTimersByTimeAsync(20_000);
    expect(find).toHaveBeenCalledOnce();
  });

  it('nobody hears of it again whose next try finds it while it is being looked for', async () => {
    let looks = 0;
    const find = async () => {
      if (!looks++) throw new TimeoutError();
      if (looks === 2) await new Promise((resolve) => setTimeout(resolve, 10_000));
      return 'a';
    };
    await told(recordOf('a', { ends: LOST, find }));
    await vi.advanceTimersByTimeAsync(20_000);
    expect(await told(recordOf('a'))).toBe('saved');
    await vi.advanceTimersByTimeAsync(10_000);
    expect(looks).toBe(3);
    expect(toasts).toEqual([]);
  });

  it('a look that fails leaves it open, unless an earlier one has found nothing', async () => {
    const failing = { find: () => Promise.reject(new TimeoutError()) };
    await told(recordOf('a', { ends: LOST, ...failing }));
    expect(await told(recordOf('a', failing))).toBe('unclear');
    let looks = 0;
    const find = () => (looks++ ? Promise.reject(new TimeoutError()) : Promise.resolve(undefined));
    await told(recordOf('b', { ends: LOST, isStored: false, kind: 'note', find }));
    expect(await told(recordOf('b', { kind: 'note' }))).toBe('TimeoutError');
  });

  it('it is looked for until there is an answer, and then what follows is done', async () => {
    let looks = 0;
    const whenStored = vi.fn();
    const find = () => (++looks < 3 ? Promise.reject(new TimeoutError()) : Promise.resolve('a'));
    await told(recordOf('a', { ends: LOST, find, whenStored }));
    await vi.advanceTimersByTimeAsync(20_000);
    expect(whenStored).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(60_000);
    expect(whenStored).toHaveBeenCalledOnce();
    expect(looks).toBe(3);

    const refused = vi.fn(() => Promise.reject(refusal('Not today')));
    await told(recordOf('b', { ends: LOST, kind: 'note', find: refused }));
    await vi.advanceTimersByTimeAsync(60_000);
    expect(refused).toHaveBeenCalledTimes(2);
  });

  it('what is entered then counts as a correction, and a no tells whether it was the same', async () => {
    const before = vi.fn(() => Promise.resolve());
    await told(lost('a'));
    await told(recordOf('b', { before }));
    expect(before).toHaveBeenCalledWith(expect.objectContaining({ isCorrection: true }));
    await told(recordOf('c', { ends: LOST, kind: 'form', find: undefined }));
    answer = false;
    for (const [record, isSame] of [
      ['c', true],
      ['d', false],
    ] as const)
      await expect(writes.write('1', recordOf(record, { kind: 'form' }))).rejects.toMatchObject({ isSame });
  });

  it.each([
    ['refused', refusal('Busy')],
    ['lost', LOST],
  ])('it can still be corrected after a correction that was %s, until one is stored', async (_, ends) => {
    const attempts: boolean[] = [];
    const before = ({ isCorrection }: Attempt) => Promise.resolve(attempts.push(isCorrection));
    const how = { another: 'replaces', before } as const;
    await told(lost('a', how));
    await told(recordOf('b', { ...how, ends, isStored: false }));
    await told(recordOf('b', how));
    await told(recordOf('c', how));
    expect(attempts).toEqual([false, true, true, false]);
  });

  it('the next user hears nothing of it', async () => {
    await told(lost('a'));
    http.currentGeneration++;
    expect(await told(recordOf('b'))).toBe('saved');
    expect(questions).toEqual([]);
  });
});

it('tells the screens what is stored, however that is found out, and nothing else', async () => {
  const heard: unknown[] = [];
  TestBed.inject(Changes).followers.add({ about: () => '1', takeIn: (outcome) => heard.push(outcome) });
  const step = (record: string, how: Partial<Write<string, unknown>> & { ends?: unknown } = {}) =>
    told(recordOf(record, { another: 'replaces', outcome: () => ({ record }), ...how }));
  await step('a');
  await step('b', { ends: LOST });
  await step('c', { ends: refusal('The site is locked') });
  expect(heard.splice(0)).toEqual([{ record: 'a' }, { record: 'b' }]);

  let looks = 0;
  const find = () => (looks++ ? Promise.resolve('d') : Promise.reject(new TimeoutError()));
  await step('d', { ends: LOST, find });
  await step('e', { ends: refusal('The site is locked') });
  expect(heard.splice(0)).toEqual([{ record: 'd' }]);
  looks = 0;
  await step('f', { ends: LOST, find });
  await vi.advanceTimersByTimeAsync(20_000);
  expect(heard.splice(0)).toEqual([{ record: 'f' }]);
  await step('g');
  expect(heard).toEqual([{ record: 'g' }]);
});

it('has what shows the lead read again, and the lists that change with it', async () => {
  const read: string[] = [];
  for (const about of ['1', '2', 'visits'])
    TestBed.inject(Changes).followers.add({ about: () => about, readAgain: () => read.push(about) });
  await told(recordOf('a', { lists: ['visits'] }));
  await vi.advanceTimersByTimeAsync(10);
  expect(read.sort()).toEqual(['1', 'visits']);
});

it('looks for what was on its way when the network went, and for nothing that was sent without one', async () => {
  const isOnline = vi.spyOn(navigator, 'onLine', 'get');
  onTestFinished(() => void vi.restoreAllMocks());
  const send = () => {
    stored.push('a');
    isOnline.mockReturnValue(false);
    return Promise.reject(LOST);
  };
  expect(await told(recordOf('a', { send }))).toBe('saved');
  const find = vi.fn(() => Promise.reject(new TimeoutError()));
  expect(await told(recordOf('b', { ends: LOST, find }))).toBe('RequestFailure');
  expect(find).not.toHaveBeenCalled();
});

it.each([
  [false, false, RECORDED_MEANWHILE],
  [false, true, RECORDED_MEANWHILE],
  [true, false, SAVED_BEFORE],
  [true, true, undefined],
])('turns down a second one of what a lead has only once', async (isCorrection, mayBeCorrected, reason) => {
  const existing = () => Promise.resolve('theirs');
  const presence = { existing, isOurs: () => false, mayBeCorrected };
  const stillWhere = vi.fn(() => Promise.resolve());
  const checks = onlyOne(TestBed.inject(Changes), '1', stillWhere, presence);
  const attempt = { isCorrection, ask: () => Promise.resolve() };
  expect(await checks.before(attempt).then(() => undefined, failureText)).toBe(reason);
  expect(stillWhere).toHaveBeenCalledOnce();
  expect(await checks.find!()).toBe(false);
});

it('knows the same entry by its days and hours, not by the moment at which it is sent', async () => {
  const visit = (VISIT_DATE: string, VISIT_TIME = '10:00:00') => ({
    ...recordOf('a', { ends: LOST, find: () => Promise.reject(new TimeoutError()) }),
    entries: { VISIT_DATE, VISIT_TIME },
  });
  const find = () => Promise.resolve('a');
  for (const [next, isSame] of [
    [visit('2026-01-05 09:15:30'), true],
    [visit('2026-01-06 09:15:00'), false],
    [visit('2026-01-05 09:15:00', '14:00:00'), false],
  ] as const) {
    const about = JSON.stringify(next.entries);
    let looks = 0;
    const first = {
      ...visit('2026-01-05 09:15:00'),
      find: () => (looks++ ? find() : Promise.reject(new TimeoutError())),
    };
    await told(first, about);
    await told({ ...next, send: () => Promise.resolve('b') }, about);
    expect(questions.splice(0), about).toEqual(isSame ? [] : [ANOTHER]);
  }
});

describe('what a write rests on', () => {
  it.each([
    ['once if it was read at once', [1000], false, 1],
    ['again if it took long to come', [4000, 1000], false, 2],
    ['again if it stood behind a question', [1000, 1000], true, 2],
  ])('is read %s', async (_, [first = 0, second = 0], asks, times) => {
    const reads: number[] = [];
    const sent: unknown[] = [];
    const write = recordOf('a', {
      before: async ({ ask }) => {
        if (asks) await ask('Another one?');
        await new Promise((resolve) => setTimeout(resolve, reads.length ? second : first));
        return reads.push(first);
      },
      send: (_, ground) => Promise.resolve(String(sent.push(ground))),
    });
    const saving = ending(write);
    await vi.advanceTimersByTimeAsync(10_000);
    expect(await saving).toBe('saved');
    expect(questions).toHaveLength(Number(asks));
    expect(sent).toEqual([times]);
  });

  it.each([
    ['a failure has ended the first', 'RequestFailure', [4000, 0, 4000, 500]],
    ['the first has come twice', 'saved', [15_000, 15_000, 15_000, 500]],
  ])('is read again after the next hiccup too, though %s', async (_, firstEnd, times) => {
    let reads = 0;
    const before = async () => {
      const time = times[reads++];
      await new Promise((resolve) => setTimeout(resolve, time));
      if (!time) throw LOST;
    };
    const save = (record: string) => ending(recordOf(record, { before }));
    const ends = save('a').then(async (first) => [first, await save('b')]);
    await vi.advanceTimersByTimeAsync(60_000);
    expect(await ends).toEqual([firstEnd, 'saved']);
    expect(reads).toBe(4);
  });

  it('is read once for each write on a line that is always slow', async () => {
    let reads = 0;
    const before = async () => {
      await new Promise((resolve) => setTimeout(resolve, 5000));
      return reads++;
    };
    const saving = Promise.all(['a', 'b', 'c'].map((record) => ending(recordOf(record, { before }))));
    await vi.advanceTimersByTimeAsync(30_000);
    expect(await saving).toEqual(['saved', 'saved', 'saved']);
    expect(reads).toBe(4);
  });
});

describe('writes about one lead', () => {
  const slow = (record: string) =>
    recordOf(record, {
      send: async () => {
        await new Promise((resolve) => setTimeout(resolve, 30_000));
        stored.push(record);
        return record;
      },
    });

  it('take turns, and hold up no other', async () => {
    const all = [
      ending(slow('a')),
      ending(recordOf('b', { kind: 'note' })),
      ending(recordOf('c'), '2'),
      ending(recordOf('d', { kind: 'file', queue: 'files' })),
    ];
    await vi.advanceTimersByTimeAsync(1000);
    expect(stored).toEqual(['c', 'd']);
    await vi.advanceTimersByTimeAsync(30_000);
    expect(await Promise.all(all)).toEqual(['saved', 'saved', 'saved', 'saved']);
    expect(stored).toEqual(['c', 'd', 'a', 'b']);
  });

  it('are stored once, though somebody leaves the form on its way and fills it in again', async () => {
    const all = [ending(slow('a')), ending(recordOf('a')), ending(recordOf('b'))];
    await vi.advanceTimersByTimeAsync(31_000);
    expect(await Promise.all(all)).toEqual(['saved', 'saved', 'saved']);
    expect(stored).toEqual(['a', 'b']);
    await vi.advanceTimersByTimeAsync(1000);
    // A question came between the tap and the write.
    tapped = Date.now() - 2000;
    await told(recordOf('b'));
    expect(stored).toEqual(['a', 'b']);
    tapped = undefined;
    await told(recordOf('b'));
    expect(stored).toEqual(['a', 'b', 'b']);
  });
});

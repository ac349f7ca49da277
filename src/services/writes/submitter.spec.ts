import { createEnvironmentInjector, EnvironmentInjector, runInInjectionContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { Dialogs } from '../feedback/dialogs';
import { Toasts } from '../feedback/toasts';
import { TimeoutError } from '../requests/send';
import { OpenView } from '../views/open-view';
import type { Once } from './half-done';
import { Queues } from './queues';
import { type Submit, submitter } from './submitter';

let toasts: string[];
let sent: string[];
let ask: () => Promise<boolean>;

/** Opens another screen over the same site, and gives its submitter. */
function open(hasMoved = () => false): Submit {
  const view = OpenView.of({ site: { SITE_ID: '1' } });
  view.setHasMoved(hasMoved);
  const providers = [{ provide: OpenView, useValue: view }];
  const parent = TestBed.inject(EnvironmentInjector);
  return runInInjectionContext(createEnvironmentInjector(providers, parent), submitter);
}

beforeEach(() => {
  onTestFinished(() => void vi.restoreAllMocks());
  [toasts, sent, ask] = [[], [], vi.fn(() => Promise.resolve(true))];
  TestBed.configureTestingModule({ providers: [{ provide: Dialogs, useValue: { ask } }] });
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(TestBed.inject(Toasts), 'showToast').mockImplementation(
    (text) => void (text && toasts.push(text)),
  );
});

describe('a step of several writes', () => {
  /** Sends a record with these entries, and then a step that may be refused. */
  const sending =
    (entries: string, isRefused = false) =>
    async (once: Once) => {
      const write = (name: string) => Promise.resolve(sent.push(name));
      await once('record', () => write(entries), entries);
      await once('step', async () => {
        await write('step');
        return isRefused && { SUCCESS: '0', USER_DATA: 'The site is locked' };
      });
    };

  it('goes on where it stopped, and begins anew once all is stored', async () => {
    const submit = open();
    expect(await submit({ send: sending('a', true) })).toBe(false);
    expect(toasts).toEqual(['The site is locked']);
    // Another step of the same screen doesn't end the one that has stopped halfway.
    await submit({ send: () => Promise.resolve() });
    expect(await submit({ send: sending('a') })).toBe(true);
    expect(sent.splice(0)).toEqual(['a', 'step', 'step']);
    await submit({ send: sending('a') });
    expect(sent).toEqual(['a', 'step']);
  });

  it('sends a record again that was corrected meanwhile', async () => {
    const submit = open();
    await submit({ send: sending('a', true) });
    await submit({ send: sending('b') });
    expect(sent).toEqual(['a', 'step', 'b', 'step']);
  });

  it('sends a record again after another one that got no answer, and may have taken its place', async () => {
    const submit = open();
    await submit({ send: sending('a', true) });
    await submit({ send: (once) => once('record', () => Promise.reject(new TimeoutError()), 'b') });
    await submit({ send: sending('a') });
    expect(sent).toEqual(['a', 'step', 'a', 'step']);
  });

  it.each([
    ['goes on from another screen by its kind', 'form', ['a', 'step', 'step']],
    ['is known on its own screen alone without one', undefined, ['a', 'step', 'a', 'step']],
  ])('%s', async (_, kind, expected) => {
    await open()({ kind, send: sending('a', true) });
    const isHalfDone: boolean[] = [];
    const send = (once: Once, wasBegun: boolean) => {
      isHalfDone.push(wasBegun);
      return sending('a')(once);
    };
    await open()({ kind, send });
    expect(sent).toEqual(expected);
    expect(isHalfDone).toEqual([!!kind]);
  });

  it('is the same from a form that was left on its way and filled in anew, and another one after that', async () => {
    const submit = () => open()({ kind: 'form', send: sending('a') });
    expect(await Promise.all([submit(), submit()])).toEqual([true, true]);
    expect(sent.splice(0)).toEqual(['a', 'step']);
    await new Promise((resolve) => setTimeout(resolve, 350));
    await submit();
    expect(sent).toEqual(['a', 'step']);
  });
});

it('sends nothing at a second tap while the first is on its way', async () => {
  const submit = open();
  const send = () => Promise.resolve(sent.push('a'));
  expect(await Promise.all([submit({ send }), submit({ send })])).toEqual([true, false]);
  expect(await submit({ send })).toBe(true);
  expect(sent).toEqual(['a', 'a']);
});

it.each([
  ['a write about the lead has', '1'],
  ['all writes of a step like it have', 'form 1'],
])('asks its question only once %s ended, and not if that has moved the lead', async (_, queue) => {
  let [hasMoved, end] = [false, () => undefined as void];
  const other = async () => {
    await new Promise<void>((resolve) => (end = resolve));
    hasMoved = true;
  };
  void TestBed.inject(Queues).take(queue, other);
  const submit = () => open(() => hasMoved);
  const send = (name: string) => () => Promise.resolve(sent.push(name));
  const submitting = submit()({ kind: 'form', confirm: 'Move it?', send: send('move') });
  // A note can be sent wherever the lead is.
  const noting = submit()({ send: send('note') });
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(ask).not.toHaveBeenCalled();
  end();
  expect(await Promise.all([submitting, noting])).toEqual([false, true]);
  expect(ask).not.toHaveBeenCalled();
  expect(sent).toEqual(['note']);
  expect(toasts).toEqual([expect.stringContaining('Nothing more was sent')]);
});

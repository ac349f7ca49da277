import { TestBed } from '@angular/core/testing';
import { expect, it, onTestFinished, vi } from 'vitest';
import { HttpHelper } from '../requests/http-helper';
import { HalfDone, type Once } from './half-done';
import { Queues } from './queues';

function open() {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const http = { currentGeneration: 0 };
  TestBed.configureTestingModule({ providers: [{ provide: HttpHelper, useValue: http }] });
  return { http, queues: TestBed.inject(Queues), halfDone: TestBed.inject(HalfDone) };
}

it('makes work about one lead wait for all that came before it, and none of the next user', async () => {
  const { http, queues } = open();
  const order: string[] = [];
  const work = (name: string, takes: number) =>
    queues.take('1', async () => {
      await new Promise((resolve) => setTimeout(resolve, takes));
      order.push(name);
    });
  void work('first', 1000);
  void work('second', 3000);
  await vi.advanceTimersByTimeAsync(2000);
  void work('third', 10);
  http.currentGeneration++;
  expect(queues.end('1')).toBeUndefined();
  void work("the next user's", 10);
  await vi.advanceTimersByTimeAsync(5000);
  expect(order).toEqual(['first', "the next user's", 'second', 'third']);
  expect(queues.end('1')).toBeUndefined();
});

it('remembers for half a day, and for the same user, that a step has stopped halfway', async () => {
  const { http, halfDone } = open();
  const progressOf = (form: string) => halfDone.progressOf(form, Date.now());
  const stop = async (once: Once) => {
    await once('record', () => Promise.resolve('OK'));
    throw new Error('The step was refused');
  };
  await expect(progressOf('a form of 1').goOn(stop)).rejects.toThrow();
  expect(progressOf('a form of 1').isHalfDone()).toBe(true);
  expect(progressOf('a form of 2').isHalfDone()).toBe(false);
  http.currentGeneration++;
  expect(progressOf('a form of 1').isHalfDone()).toBe(false);
  http.currentGeneration--;
  await vi.advanceTimersByTimeAsync(13 * 3_600_000);
  expect(progressOf('a form of 1').isHalfDone()).toBe(false);
});

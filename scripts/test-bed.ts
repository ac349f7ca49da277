// Prepares Angular for each file of unit tests.
import '@angular/compiler';
import { getTestBed, ɵgetCleanupHook as cleanupHook } from '@angular/core/testing';
import { BrowserTestingModule, platformBrowserTesting } from '@angular/platform-browser/testing';
import { afterAll, afterEach, beforeEach } from 'vitest';

beforeEach(cleanupHook(false));
afterEach(cleanupHook(true));

// What a test has put off would otherwise run amidst another one, with its own page gone.
const { setTimeout: putOff } = globalThis;
const timers: NodeJS.Timeout[] = [];
const forgetTimers = () => timers.splice(0).forEach((timer) => clearTimeout(timer));
globalThis.setTimeout = ((...given: Parameters<typeof putOff>) => {
  const timer = putOff(...given);
  timers.push(timer);
  return timer;
}) as typeof putOff;
afterEach(forgetTimers);
afterAll(() => {
  forgetTimers();
  globalThis.setTimeout = putOff;
});

// The file before it had a page of its own.
getTestBed().resetTestEnvironment();
getTestBed().initTestEnvironment(BrowserTestingModule, platformBrowserTesting(), {
  errorOnUnknownElements: true,
});

// Prepares Angular for each file of unit tests.
import '@angular/compiler';
import { getTestBed, ɵgetCleanupHook as cleanupHook } from '@angular/core/testing';
import { BrowserTestingModule, platformBrowserTesting } from '@angular/platform-browser/testing';
import { afterAll, afterEach, beforeEach } from 'vitest';

// The tests' page can't answer this.
globalThis.matchMedia ??= () => ({ matches: false }) as MediaQueryList;

beforeEach(cleanupHook(false));
afterEach(cleanupHook(true));

// Clears the timers that a test has left, which would otherwise run during another test.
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

// Each file of tests has a page of its own, so Angular has to be set up anew.
getTestBed().resetTestEnvironment();
getTestBed().initTestEnvironment(BrowserTestingModule, platformBrowserTesting(), {
  errorOnUnknownElements: true,
});

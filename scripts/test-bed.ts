// Prepares Angular for each file of unit tests.
import '@angular/compiler';
import { getTestBed, ɵgetCleanupHook as cleanupHook } from '@angular/core/testing';
import { BrowserTestingModule, platformBrowserTesting } from '@angular/platform-browser/testing';
import { afterEach, beforeEach } from 'vitest';

beforeEach(cleanupHook(false));
afterEach(cleanupHook(true));

// The file before it had a page of its own.
getTestBed().resetTestEnvironment();
getTestBed().initTestEnvironment(BrowserTestingModule, platformBrowserTesting(), {
  errorOnUnknownElements: true,
});

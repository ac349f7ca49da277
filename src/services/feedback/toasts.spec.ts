import { TestBed } from '@angular/core/testing';
import { expect, it, onTestFinished, vi } from 'vitest';
import { Toasts } from './toasts';

it('what is said in a tab that lies behind another stays until somebody has had time to read it', () => {
  vi.useFakeTimers();
  const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  onTestFinished(() => void vi.useRealTimers().restoreAllMocks());
  const toasts = TestBed.inject(Toasts);
  toasts.showToast('Stored');
  vi.advanceTimersByTime(60_000);
  isHidden.mockReturnValue(false);
  document.dispatchEvent(new Event('visibilitychange'));
  vi.advanceTimersByTime(2_000);
  expect(toasts.shown()).toHaveLength(1);
  vi.advanceTimersByTime(1_000);
  expect(toasts.shown()).toEqual([]);
});

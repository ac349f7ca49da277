import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { AppEvents } from '../events/app-events';
import { OutsideApps } from './outside-apps';

it.each([
  ['9876543210', 'tel:9876543210'],
  [9876543210, 'tel:9876543210'],
  [' +91 98765 43210 ', 'tel:+919876543210'],
  ['98220-45671', 'tel:9822045671'],
  ['(020) 2567 1234', 'tel:02025671234'],
  ['\u202a+91 98220\u201145671\u202c', 'tel:+919822045671'],
  // Such codes would forward all calls of the phone, or send tones during the call.
  ['*21*9876543210#', undefined],
  ['9876543210,1#', undefined],
  ['(*21*)98765-43210', undefined],
  ['98+76', undefined],
  ['-', undefined],
  ['', undefined],
  [undefined, undefined],
])('a call to %j opens %s', (number, url) => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  const refused = vi.fn();
  TestBed.inject(AppEvents).subscribe('numberRefused', refused);
  TestBed.inject(OutsideApps).call(number);
  expect(open.mock.calls).toEqual(url ? [[url, '_self']] : []);
  expect(refused).toHaveBeenCalledTimes(url ? 0 : 1);
  open.mockRestore();
});

import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { UnsentFiles } from './unsent-files';

it('forgets a file whose record turns up, also before it is kept, and tries again with the others only', () => {
  const unsent = TestBed.inject(UnsentFiles);
  const [one, two, three] = ['one.pdf', 'two.pdf', 'three.pdf'].map((name) =>
    unsent.inStore(new File([], name), `https://store/${name}`),
  ) as [File, File, File];
  const notInStore = new File([], 'four.pdf');
  const again = vi.fn(() => Promise.resolve());

  unsent.areRecorded(['https://store/one.pdf']);
  unsent.keep({ files: [one], again });
  expect(unsent.names()).toEqual([]);
  unsent.keep({ files: [one, two, three, notInStore], again });
  // The record of a text without a file can have an empty link.
  unsent.areRecorded(['', 'https://store/two.pdf']);
  expect(unsent.names()).toEqual(['three.pdf', 'four.pdf']);

  unsent.tryAgain();
  expect(again.mock.calls).toEqual([[[three, notInStore]]]);
});

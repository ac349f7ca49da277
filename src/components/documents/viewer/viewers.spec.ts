import type { InputSignal, Type } from '@angular/core';
import { OutsideApps } from '@services/device/outside-apps';
import { Comments } from '@services/records/documents/comments';
import { describe, expect, it, vi } from 'vitest';
import { seedComment } from '../../../../backend/seed/comments.ts';
import { seedFile } from '../../../../backend/seed/pictures.ts';
import { TestApp } from '../../../testing/test-app';
import { ImageViewerModalComponent } from './image-viewer-modal.component';
import { WebImageViewerComponent } from './web-image-viewer.component';

function open<Data>(app: TestApp, viewer: Type<{ data: InputSignal<Data> }>, data: NoInfer<Data>) {
  return app.overlays.present(viewer, { kind: 'modal', label: 'Picture', inputs: { data } });
}

describe("the desks' viewer", () => {
  it('shows and downloads a picture under its stored name, and deletes nothing', async () => {
    const app = await TestApp.signedIn();
    const openInBrowser = vi.spyOn(app.get(OutsideApps), 'openInBrowser').mockReturnValue(true);
    const imgData = 'https://files.example/site%20plan.jpg?apikey=a/b';
    void open(app, WebImageViewerComponent, { imgData, selectedImgIndex: 2, totalImgIndex: 5 });

    const viewer = await app.overlays.dialog('2 / 5');
    expect(viewer.lines[1]).toBe('site plan.jpg');
    expect(document.querySelector('app-zoomable-picture img')?.getAttribute('src')).toBe(imgData);
    expect(() => viewer.button('Delete')).toThrow();
    viewer.press('Download');
    expect(openInBrowser).toHaveBeenCalledExactlyOnceWith(imgData);
    viewer.press('Close');
    expect(app.overlays.opened.size).toBe(0);
  });
});

describe("the lead screens' viewer", () => {
  it('deletes a document by its comment, and stays open while that is refused', async () => {
    const app = await TestApp.signedIn();
    const { lead } = app.addDesign();
    const imgData = seedFile(app.store, lead, 'floor-plan');
    // The request must name the comment's author and creation, not the viewing user or the last change.
    const written = { COMMNENTED_BY: 'P1019', UPDATE_TIMESTAMP: '20240306090000', ATTACHMENT_URL: [imgData] };
    for (const CREATE_TIMESTAMP of ['202403051407090', '202403051407091']) {
      seedComment(app.store, lead, { ...written, CREATE_TIMESTAMP });
    }
    const stored = () => app.store.comments.filter((one) => one.COMMENT_DETAILS.BLOCK_ID === lead.SITE_ID);
    const [first, second] = stored();
    const result = open(app, ImageViewerModalComponent, {
      imgData,
      remove: () => app.get(Comments).deleteDocument(lead.SITE_ID, second!),
      selectedImgIndex: 2,
      totalImgIndex: 2,
      eventType: 'site-closure-page',
    });
    const confirmDeletion = async () => {
      (await app.overlays.dialog('2 / 2')).press('Delete');
      (await app.overlays.dialog('Are you sure you want to delete the image?')).press('YES');
    };

    app.answerNext('delete_document', { SUCCESS: 0, USER_DATA: 'The site is closed' });
    await confirmDeletion();
    await vi.waitFor(() => expect(app.toasts).toEqual(['The site is closed']));

    await confirmDeletion();
    expect(await result).toEqual({ from: 'delete', flag: 'site-closure-page' });
    expect(app.toasts.at(-1)).toBe('Image Deleted Successfully.');
    expect(stored()).toEqual([first]);
  });
});

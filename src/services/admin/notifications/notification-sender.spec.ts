import { expect, it } from 'vitest';
import { no, ok } from '../../../../backend/area.ts';
import { TestApp } from '../../../testing/test-app';
import { NotificationSender } from './notification-sender';

const SITE = { SITE_ID: '7' };
const NOTICE = { from: 'DNO', to: 'DESIGNER', type: 'Others', text: 'D&O Approved the Site ' } as const;

it('what is only announced has gone out once it is accepted, though the reply names no id', async () => {
  const app = await TestApp.signedIn();
  const sender = app.get(NotificationSender);
  const answerNext = (reply: object) =>
    app.traffic.interceptNext('createNotification', () => Response.json(reply));

  answerNext(ok());
  await sender.announce(SITE, NOTICE);
  expect(app.toasts).toEqual([]);
  answerNext(no('Busy'));
  await sender.announce(SITE, NOTICE);
  expect(app.toasts).toEqual(['Notification Sending failed !']);
});

import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, it, vi } from 'vitest';
import { Dialogs } from '../feedback/dialogs';
import { MasterData } from '../requests/master-data';
import { GatewayKey } from '../session/gateway-key';
import { environment } from '../settings/environment';
import { fileKind, fileNameOf } from './file-names';
import { StoredLinks } from './stored-links';

const { contentStoreHost, apiGatewayHost } = environment;
const rewritten = `https://${apiGatewayHost}/v1/zivav_blob_url/roderero/a%20b.pdf?apikey=key`;
const foreign = `https://elsewhere.example/?from=${contentStoreHost}/a.pdf`;

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [{ provide: Dialogs, useValue: {} }] });
});

it.each([
  ['a stored file gets the key', `https://${contentStoreHost}/roderero/a%20b.pdf`, rewritten],
  ['a rewritten link stays', rewritten, rewritten],
  ["a stranger's link that names the store gets no key", foreign, foreign],
])('%s', (_, link, opened) => {
  TestBed.inject(GatewayKey).azureAPIKey.set('key');
  expect(TestBed.inject(StoredLinks).gatewayLink(link)).toBe(opened);
});

it('has no link for a picture before the key has come', async () => {
  const options = vi.spyOn(TestBed.inject(MasterData), 'options').mockResolvedValue(['key']);
  const link = () =>
    TestBed.inject(StoredLinks).gatewayLink(`https://${contentStoreHost}/roderero/a%20b.pdf`);
  expect(link()).toBe('');
  await vi.waitFor(() => expect(link()).toBe(rewritten));
  expect(options).toHaveBeenCalledOnce();
});

it('asks for a missing key once for all waiting links, and again after a failure', async () => {
  const options = vi
    .spyOn(TestBed.inject(MasterData), 'options')
    .mockResolvedValueOnce([])
    .mockResolvedValue(['key']);
  const keyed = () => TestBed.inject(StoredLinks).keyedLink(`https://${contentStoreHost}/roderero/a%20b.pdf`);
  await TestBed.inject(GatewayKey).fetch();
  expect(await Promise.all([keyed(), keyed()])).toEqual([rewritten, rewritten]);
  expect(options).toHaveBeenCalledTimes(2);
});

it.each([
  ['https://files.example/2024/floor%20plan%231.v2.pdf?apikey=a/b.zip', 'floor plan#1.v2.pdf', 'pdf'],
  ['https://files.example/%E0%A4%98%E0%A4%B0%2070%%20paid.pdf', 'घर 70% paid.pdf', 'pdf'],
  ['https://files.example/%E0%A4.pdf', '%E0%A4.pdf', 'pdf'],
  ['https://files.example/wall.PNG', 'wall.PNG', 'picture'],
  ['https://files.example/wall.JPG', 'wall.JPG', undefined],
  ['https://files.example/turn.gif', 'turn.gif', 'video'],
  ['https://files.example/a.zip/folder', 'folder', undefined],
])('%s is named %s, of the kind %s', (link, name, kind) => {
  expect([fileNameOf(link), fileKind(link)]).toEqual([name, kind]);
});

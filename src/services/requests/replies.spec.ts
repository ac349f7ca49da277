import { describe, expect, it } from 'vitest';
import { accepted, describeFailure, describeUpdateFailure, failureText, refused, succeeded } from './replies';
import { RequestFailure, TimeoutError } from './send';

describe('reading a reply', () => {
  it.each([
    { reply: { SUCCESS: 1 }, isSuccess: true, isRefusal: false },
    { reply: { SUCCESS: '1' }, isSuccess: true, isRefusal: false },
    { reply: { SUCCESS: 0 }, isSuccess: false, isRefusal: true },
    { reply: { SUCCESS: '0' }, isSuccess: false, isRefusal: true },
    { reply: { SUCCESS: null }, isSuccess: false, isRefusal: true },
    { reply: { USER_DATA: 'saved' }, isSuccess: false, isRefusal: false },
    { reply: null, isSuccess: false, isRefusal: false },
  ])('$reply', ({ reply, isSuccess, isRefusal }) => {
    expect([succeeded(reply), refused(reply)]).toEqual([isSuccess, isRefusal]);
  });

  it('turns a refusal into a failure that carries the reason', async () => {
    const refusal = Promise.resolve({ SUCCESS: 0, USER_DATA: 'Locked' });
    expect(await refusal.then(accepted).catch(failureText)).toBe('Locked');
  });

  it.each([
    undefined,
    'Bad Gateway',
    { USER_DATA: [] },
    ...[
      'null',
      ' ',
      '{"SITE_ID":1}',
      '[{"SITE_ID":1}]',
      '<html>\n502</html>',
      'java.sql.SQLException: 17002',
    ].map((USER_DATA) => ({ USER_DATA })),
  ])('finds no reason in the body %j', (body) => {
    expect(failureText(new RequestFailure(502, '', body))).toBeUndefined();
  });

  it.each([
    [new RequestFailure(500, '', { USER_DATA: 'Locked' }), 'Locked'],
    [new RequestFailure(500, ''), 'Not saved.'],
    [new RequestFailure(0, ''), 'Not saved. There is no connection.'],
  ])("tells %s by the service's reason, else in the step's words", (failure, text) => {
    expect(describeFailure(failure, 'Not saved.')).toBe(text);
  });

  it.each([
    [new RequestFailure(200, '', { USER_DATA: 'Locked' }), 'Locked'],
    [new RequestFailure(200, ''), 'Not saved'],
    [new RequestFailure(200, '', { USER_DATA: 'Server Error [12]' }), 'Server Error [12]'],
    [new RequestFailure(500, '', { USER_DATA: 'Busy' }), 'Internal Server Error while saving.Busy'],
    [new RequestFailure(0, ''), expect.stringContaining('No connection')],
    [new TimeoutError(), expect.stringContaining('No reply')],
  ])('blames the server for %s only when it has failed', (failure, text) => {
    expect(describeUpdateFailure(failure, 'Not saved', 'saving')).toEqual(text);
  });
});

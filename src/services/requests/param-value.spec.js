import { expect, it } from 'vitest';
import { separteKeyValuePair } from './param-value';
it('repeats a filter as two lists, once however often it is sent', () => {
    const filter = { AGENT_CODE: 'A1', SITE_ID: 42, CUST_ID: undefined };
    separteKeyValuePair(filter);
    expect(JSON.parse(JSON.stringify(separteKeyValuePair(filter)))).toEqual({
        AGENT_CODE: 'A1',
        SITE_ID: 42,
        PARAM: [{ KEY: 'AGENT_CODE' }, { KEY: 'SITE_ID' }, { KEY: 'CUST_ID' }],
        VALUE: [{ KEY: 'A1' }, { KEY: 42 }, {}],
    });
});

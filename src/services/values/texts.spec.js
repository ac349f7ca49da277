import { expect, it } from 'vitest';
import { parseSiteLocation } from './site-location';
import { convertString, decodeURIString, escapeHtml, indianAmount } from './texts';
it.each([
    ['QUOTATION_COLLECTED', 'Quotation Quoted'],
    ['INSTALLATION_PHASE_1', 'Installation Phase 1'],
    ['D&O_APPROVAL', 'D&o Approval'],
])('labels %s as %s', (code, label) => expect(convertString(code)).toBe(label));
it.each([
    [1234567, '12,34,567'],
    ['99999.5', '99,999.5'],
    [0, '0'],
    ['', ''],
    ['NA', ''],
    [null, ''],
])('groups the amount %j as %j', (amount, shown) => expect(indianAmount(amount)).toBe(shown));
it('keeps a text from becoming markup, also inside an attribute', () => {
    const text = `"'><img src=x> &amp;`;
    const holder = document.createElement('div');
    holder.innerHTML = `<p title="${escapeHtml(text)}" lang='${escapeHtml(text)}'>${escapeHtml(text)}</p>`;
    const { title, lang, textContent } = holder.querySelector('p');
    expect([title, lang, textContent]).toEqual([text, text, text]);
});
it.each([
    ['a%20b%2Fc', 'a b%2Fc'],
    ['70% paid', '70% paid'],
    [null, null],
])('decodes %j as %j', (text, decoded) => expect(decodeURIString(text)).toBe(decoded));
it.each([
    ['https://maps.example.com/?ll=18.52,-73.85', { lat: '18.52', lng: '-73.85' }],
    ['https://maps.example.com/?ll=,', undefined],
    ['NA', undefined],
    [null, undefined],
])('finds in %j the place %j', (link, place) => expect(parseSiteLocation(link)).toEqual(place));

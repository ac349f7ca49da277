import { describe, expect, it } from 'vitest';
import { basicCredentials } from './credentials';
describe('the Basic credentials', () => {
    it.each([
        ['a:b', 'a:b'],
        ['café', 'caf\xe9'],
        ['é₹', '\xc3\xa9\xe2\x82\xb9'],
    ])('encode the password %s', (password, bytes) => {
        expect(atob(basicCredentials('P1', password))).toBe(`P1@zivav.example:${bytes}`);
    });
});

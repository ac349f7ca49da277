import { expect, it, onTestFinished, vi } from 'vitest';
import { BrowserVault } from './browser-vault';
import { SecureStore } from './secure-store';
it('also clears a secret that is still being written', async () => {
    const stored = new Map();
    vi.spyOn(BrowserVault.prototype, 'setItem').mockImplementation(async (key, value) => {
        await new Promise((encrypted) => setTimeout(encrypted));
        stored.set(key, value);
    });
    vi.spyOn(BrowserVault.prototype, 'clear').mockImplementation(() => Promise.resolve(stored.clear()));
    onTestFinished(() => void vi.restoreAllMocks());
    const secrets = new SecureStore();
    await Promise.all([secrets.set('PELTA_AT', 'token'), secrets.clear()]);
    expect(stored.size).toBe(0);
});

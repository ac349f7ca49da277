import { inject } from '@angular/core';
import { Toasts } from '../feedback/toasts';
/** Downloads the entries of a table. When a download fails, the function says so and gives nothing. */
export function viewLoader(token) {
    const table = inject(token);
    const toasts = inject(Toasts);
    return async (name) => {
        const load = table[name];
        if (!load)
            throw new Error(`No screen or popover is called ${name}`);
        return load().catch((failure) => {
            console.warn(`${name} could not be loaded`, failure);
            toasts.showToast('This screen could not be loaded. Please check your connection.');
            return undefined;
        });
    };
}

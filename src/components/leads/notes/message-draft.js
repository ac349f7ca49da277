import { computed, signal } from '@angular/core';
/** A note or a query that is being written. */
export class MessageDraft {
    /** Holds the chooser's own list, to which late pictures are still added. Each message starts a new one. */
    pick = signal(signal([]));
    text = signal('');
    links = computed(() => this.pick()());
    message = computed(() => ({ text: this.text(), links: this.links() }));
    /** Takes the place of the pictures that were picked before. */
    attach(pick) {
        this.pick.set(pick);
    }
    deleteImg(position) {
        this.pick().update((links) => links.filter((_, index) => index !== position));
    }
    /** Takes out what was sent. What was typed or attached while the reply was on its way stays. */
    clear(sent) {
        this.attach(signal(this.links().filter((link) => !sent.links.includes(link))));
        this.text.update((text) => (text.trim() === sent.text.trim() ? '' : text));
    }
}

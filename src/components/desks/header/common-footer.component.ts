import { Component } from '@angular/core';

/** The legal line under a desk screen. */
@Component({
  selector: 'page-common-footer',
  host: { class: 'bar footer muted', role: 'contentinfo' },
  template: `
    <img src="assets/imgs/logo.svg" alt="" width="18" height="18" />
    <p>© Zivav. All rights reserved.</p>
    <span>Terms & Conditions</span>
    <span>Disclaimer</span>
    <span>Contact Us</span>
  `,
  styles:
    ':host { flex-wrap: wrap; column-gap: var(--space-4); font-size: var(--text-small); } p { flex: auto; }',
})
export class CommonFooterPage {}

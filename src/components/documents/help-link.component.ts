import { Component, inject, input, type OnInit } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { type HelpDocument, HelpDocuments } from '@services/files/help-documents';
import { StoredLinks } from '@services/files/stored-links';
import { IconComponent } from '../ui/icon/icon.component';

/** A link to a help document. Its address is fetched at once, so that a tap needn't wait. */
@Component({
  selector: 'app-help-link',
  imports: [IconComponent],
  template: `
    <button type="button" class="link" (click)="open()"><app-icon name="documents" /><ng-content /></button>
  `,
  styles: `
    /* It leaves room for the title. */
    @media (width < 768px) {
      :host-context(app-page-header) {
        max-width: 160px;
        font-size: var(--text-small);
      }
    }
  `,
})
export class HelpLinkComponent implements OnInit {
  readonly document = input.required<HelpDocument>();

  private readonly documents = inject(HelpDocuments);
  private readonly links = inject(StoredLinks);
  private readonly loader = inject(Loader);
  private link?: Promise<string>;

  ngOnInit(): void {
    this.link = this.documents.linkOf(this.document());
  }

  protected async open(): Promise<void> {
    if (this.link) await this.links.openFile(await this.loader.during(this.link));
  }
}

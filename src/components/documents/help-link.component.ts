import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { type HelpDocument, HelpDocuments } from '@services/files/help-documents';
import { StoredLinks } from '@services/files/stored-links';
import { IconComponent } from '../ui/icon/icon.component';

/** Opens a help document; its content is the link's text. Asked for at once, since a tap can't wait to open a window. */
@Component({
  selector: 'app-help-link',
  imports: [IconComponent],
  template: `
    <button type="button" class="link" [disabled]="!link()" (click)="links.downloadFileFromLink(link())">
      <app-icon name="documents" /><ng-content />
    </button>
  `,
})
export class HelpLinkComponent implements OnInit {
  readonly document = input.required<HelpDocument>();

  private readonly documents = inject(HelpDocuments);

  protected readonly links = inject(StoredLinks);
  protected readonly link = signal('');

  ngOnInit(): void {
    void this.documents.linkOf(this.document()).then((link) => this.link.set(link));
  }
}

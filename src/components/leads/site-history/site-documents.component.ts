import { NgTemplateOutlet } from '@angular/common';
import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { Toasts } from '@services/feedback/toasts';
import { fileKind } from '@services/files/file-names';
import { StoredLinks } from '@services/files/stored-links';
import { Navigation } from '@services/navigation/navigation';
import { PopoverService } from '@services/openers/popover.service';
import type { LeadImageEntry, LeadInfo } from '@services/records/leads/lead';
import { DocumentTileComponent } from '../../documents/document-tile.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { IconComponent } from '../../ui/icon/icon.component';
import {
  DocumentGroups,
  documentsArray,
  type DocumentSource,
  type GroupContent,
  type GroupId,
} from './document-groups';

/** Passed to the screens that are opened from here, so that nothing can be changed there. */
const READ_ONLY = 'HISTORY1';

/** Shown in place of a group's items while they are being loaded, or after that has failed. */
interface Waiting {
  notice?: string;
  retry?: () => unknown;
}

/** Shows a lead's documents in groups, of which at most one is unfolded. */
@Component({
  selector: 'app-site-documents',
  imports: [DocumentTileComponent, IconButtonComponent, IconComponent, NgTemplateOutlet],
  templateUrl: './site-documents.component.html',
  styleUrl: './site-documents.component.css',
  host: { class: 'panel' },
})
export class SiteDocumentsComponent implements OnInit {
  readonly lead = input.required<LeadInfo>();

  private readonly groups = inject(DocumentGroups);
  private readonly navigation = inject(Navigation);
  private readonly popovers = inject(PopoverService);
  private readonly toasts = inject(Toasts);

  protected readonly links = inject(StoredLinks);
  protected readonly documentsArray = documentsArray;
  /**
   * Tells documents from pictures, as site measurements can be either. A file of an unknown kind, such as a
   * camera's ".JPG", is shown as a picture.
   */
  protected readonly fileKind = fileKind;
  protected readonly contents = signal<Partial<Record<GroupId, GroupContent & Waiting>>>({});
  protected readonly expanded = signal<GroupId | undefined>(undefined);

  ngOnInit(): void {
    for (const source of this.groups.sourcesOf(this.lead())) void this.fill(source);
  }

  collapse(): void {
    this.expanded.set(undefined);
  }

  protected expandItem(id: GroupId): void {
    this.expanded.update((open) => (open === id ? undefined : id));
  }

  protected moveTo(screen: 'LeadDesignsPage' | 'ClosureImagesPage' | 'ClosureDocumentsPage'): void {
    const { SITE_ID: leadId, AGENT_CODE: dealerCode } = this.lead();
    void (screen === 'LeadDesignsPage'
      ? this.navigation.push(screen, { param: leadId, param1: READ_ONLY, param2: dealerCode })
      : this.navigation.push(screen, { leadId, dealerCode, comingFrom: READ_ONLY }));
  }

  protected openImage(entry: LeadImageEntry, list: LeadImageEntry[]): void {
    void this.popovers.openImageViewer({
      imgData: entry,
      totalImgIndex: list.length,
      selectedImgIndex: list.indexOf(entry) + 1,
      eventType: 'HISTORY',
    });
  }

  private async fill(source: DocumentSource): Promise<void> {
    const show = (some: object) => this.contents.update((all) => ({ ...all, ...some }));
    const say = (what: Waiting) => show(Object.fromEntries(source.groups.map((id) => [id, what])));
    say({ notice: 'Loading…' });
    try {
      show(await source.read());
    } catch (failure) {
      say({ notice: 'These documents could not be loaded.', retry: () => this.fill(source) });
      this.toasts.showFailure(failure);
    }
  }
}

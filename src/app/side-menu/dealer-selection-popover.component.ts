import { Component, inject, signal } from '@angular/core';
import { FieldComponent } from '@components/ui/form/field.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { SearchPickComponent } from '@components/ui/form/search-pick.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { dealerText } from '@services/session/authorization';
import { UserService } from '@services/session/user.service';
import { OverlayRef } from '@services/views/overlays';

export interface DealerSelection {
  from: 'submit' | 'cancel' | 'backdrop';
  value: string;
}

/** Administrators act for too many dealers for a drop-down, so they search by code or name. */
@Component({
  selector: 'page-dealer-selection-popover',
  imports: [FieldComponent, IconButtonComponent, NeedsDirective, SearchPickComponent],
  host: { class: 'sheet' },
  // Room for the list of matches.
  styles:
    ':host { grid-template-rows: auto 304px auto; gap: 0; padding-top: 0; } .icon-button { justify-self: end; }',
  template: `
    <button appIconButton="close" label="Close" (click)="close('backdrop')"></button>
    <app-field label="Select Dealer">
      <app-search-pick
        placeholder="Search Dealer..."
        [rows]="dealerList"
        [textOf]="dealerText"
        [value]="currentText"
        (picked)="selectedDealer.set($event.DEALER_CODE)"
        (valueChange)="selectedDealer.set(undefined)"
      />
    </app-field>
    <div class="sheet-buttons">
      <button type="button" class="button" (click)="close('cancel')">Cancel</button>
      <button
        type="button"
        class="button primary"
        [appNeeds]="{ 'a dealer': selectedDealer() !== undefined }"
        (click)="close('submit', selectedDealer())"
      >
        Submit
      </button>
    </div>
  `,
})
export class DealerSelectionPopoverPage {
  private readonly user = inject(UserService);
  private readonly overlay = inject<OverlayRef<DealerSelection>>(OverlayRef);

  protected readonly dealerText = dealerText;
  protected readonly dealerList = this.user.DEALER_DATA().filter((dealer) => dealer.DEALER_CODE);
  protected readonly selectedDealer = signal<string | undefined>(this.user.DEALER_CODE());
  protected readonly currentText = dealerText({
    DEALER_CODE: this.user.DEALER_CODE(),
    DEALER_NAME: this.user.dealerName(this.user.DEALER_CODE()),
  });

  protected close(from: DealerSelection['from'], value = ''): void {
    this.overlay.close({ from, value: value.trim() });
  }
}

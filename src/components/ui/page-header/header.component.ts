/* eslint-disable @angular-eslint/no-output-on-prefix -- the outputs' names are settled */
import { Component, inject, input, output } from '@angular/core';
import { UserService } from '@services/session/user.service';
import { IconButtonComponent } from '../icon/icon-button.component';
import { PageHeaderComponent } from './page-header.component';

/** The top bar of the stage lists. */
@Component({
  selector: 'header-component',
  imports: [PageHeaderComponent, IconButtonComponent],
  template: `
    <app-page-header start="menu" [heading]="labelName()">
      @if (!user.ISADMIN() && user.DESIGNATION() !== 'ZOREZ_CVT') {
        <button appIconButton="notifications" label="Notifications" (click)="moveToNotification()"></button>
      }
      <button appIconButton="sort" label="Sort" (click)="filterPopOver($event)"></button>
    </app-page-header>
  `,
})
export class HeaderComponent {
  readonly labelName = input.required<string>();
  readonly onNotificationClick = output();
  readonly onFilterClick = output<Event>();

  protected readonly user = inject(UserService);

  protected moveToNotification(): void {
    this.onNotificationClick.emit();
  }

  protected filterPopOver(event: Event): void {
    this.onFilterClick.emit(event);
  }
}

import { Component, inject, input } from '@angular/core';
import { Overlays } from '@services/views/overlays';
import { IconComponent } from '../../ui/icon/icon.component';
import { UnsentFilesComponent } from '../../ui/state/unsent-files.component';
import { ProfilePopoverPage } from './profile-popover.component';

/** The top bar of the desk screens, which have no side menu. A detail screen puts its own titles into it. */
@Component({
  selector: 'page-common-header',
  imports: [IconComponent, UnsentFilesComponent],
  host: { class: 'bar', role: 'banner' },
  template: `
    <img src="assets/imgs/logo.svg" alt="Zivav" width="32" height="32" />
    @if (showHeader()) {
      <h1>{{ headerName() }}</h1>
    }
    <ng-content />
    <button type="button" aria-label="Profile" (click)="openProfilePopover($event)">
      <app-icon name="user" /><app-icon name="expand" />
    </button>
    <app-unsent-files />
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 0 var(--space-3);
      min-height: calc(56px + var(--safe-top));
      padding-block: calc(var(--safe-top) + var(--space-1)) var(--space-1);
      border-bottom: 1px solid var(--line);
    }

    button {
      --size: 14px;
      flex: none;
      min-width: var(--touch);
      height: var(--touch);
      margin-left: auto;
      color: var(--accent);

      :first-child {
        --size: 32px;
      }
    }
  `,
})
export class CommonHeaderPage {
  readonly headerName = input('');
  readonly showHeader = input(false);

  private readonly overlays = inject(Overlays);

  protected openProfilePopover(anchor: Event): void {
    const cssClass = 'common-profile-popover';
    void this.overlays.present(ProfilePopoverPage, { kind: 'popover', label: 'Profile', cssClass, anchor });
  }
}

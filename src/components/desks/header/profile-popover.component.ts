import { Component, inject } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
import { LOGOUT_QUESTION, Session } from '@services/session/session';
import { UserService } from '@services/session/user.service';
import { OverlayRef } from '@services/views/overlays';
import { UnsavedEntries } from '@services/views/unsaved-entries';
import { IconComponent } from '../../ui/icon/icon.component';

@Component({
  selector: 'page-profile-popover',
  imports: [IconComponent],
  host: { class: 'sheet' },
  template: `
    <p><span class="muted">Name : </span>{{ user.fullName() }}</p>
    <p><span class="muted">Designation : </span>{{ user.DESIGNATION().replaceAll('_', ' ') }}</p>
    <button type="button" class="button" (click)="logoutConfirm()"><app-icon name="logout" />Log Out</button>
  `,
})
export class ProfilePopoverPage {
  private readonly overlay = inject(OverlayRef);
  private readonly dialogs = inject(Dialogs);
  private readonly session = inject(Session);
  private readonly navigation = inject(Navigation);
  private readonly unsaved = inject(UnsavedEntries);

  protected readonly user = inject(UserService);

  protected async logoutConfirm(): Promise<void> {
    const answer = await this.dialogs.confirmationAlert([...this.unsaved.warning(), LOGOUT_QUESTION]);
    this.overlay.close();
    if (!answer) return;
    await this.session.logoutLocally();
    await this.navigation.startOver();
  }
}

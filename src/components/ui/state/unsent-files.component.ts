import { Component, inject } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { UnsentFiles } from '@services/views/unsent-files';
import { IconButtonComponent } from '../icon/icon-button.component';

/** The last line of every screen's header. It shows while there are files that could not be sent. */
@Component({
  selector: 'app-unsent-files',
  imports: [IconButtonComponent],
  host: { role: 'status' },
  template: `
    @let names = unsent.names();
    @if (names.length) {
      <p class="notice heading-row">
        <span>{{ names.length > 1 ? names.length + ' files were' : names[0] + ' was' }} not sent.</span>
        <button type="button" class="link" aria-label="Try again to send" (click)="unsent.tryAgain()">
          Try again
        </button>
        <button appIconButton="close" label="Give up the files" (click)="discard()"></button>
      </p>
    }
  `,
  styles: `
    :host {
      flex-basis: 100%;

      &:empty {
        display: none;
      }
    }

    p {
      padding-block: 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class UnsentFilesComponent {
  private readonly dialogs = inject(Dialogs);

  protected readonly unsent = inject(UnsentFiles);

  protected async discard(): Promise<void> {
    if (await this.dialogs.ask('Do you want to give up the files that were not sent?')) this.unsent.discard();
  }
}

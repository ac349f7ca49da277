import { Component, inject, input } from '@angular/core';
import { MenuController } from '@ionic/angular/menu-controller';
import { Loader } from '@services/feedback/loader';
import { BackButton } from '@services/navigation/back-button';
import { OpenView, siteName } from '@services/views/open-view';
import { IconButtonComponent } from '../icon/icon-button.component';
import { UnsentFilesComponent } from '../state/unsent-files.component';

/** The top bar of a screen. Its content goes to the right end; a `logo` goes before the title. */
@Component({
  selector: 'app-page-header',
  imports: [IconButtonComponent, UnsentFilesComponent],
  styleUrl: './page-header.component.css',
  host: { class: 'bar', role: 'banner' },
  template: `
    @if (start() === 'menu') {
      <button appIconButton="menu" label="Menu" data-back (click)="openMenu()"></button>
    } @else {
      <button appIconButton="back" label="Back" data-back (click)="back.leaveScreen()"></button>
    }
    <ng-content select="[logo]" />
    <div class="titles">
      @let site = view.site();
      <h1>{{ heading() || (site && siteName(site)) }}</h1>
      @if (subheading()) {
        <p>{{ subheading() }}</p>
      }
    </div>
    <ng-content />
    <app-unsent-files />
  `,
})
export class PageHeaderComponent {
  /** Empty as long as the name of the screen's site is unknown. Then its number stands there. */
  readonly heading = input.required<string>();
  readonly subheading = input<string | null>();
  /** The arrow runs the screen's own back action (`onBack`) where it has one. */
  readonly start = input<'menu' | 'back'>('back');

  private readonly menu = inject(MenuController);
  private readonly loader = inject(Loader);
  protected readonly back = inject(BackButton);
  protected readonly view = inject(OpenView);
  protected readonly siteName = siteName;

  /** Also out of a list whose read hangs. */
  protected openMenu(): void {
    this.loader.putAside();
    void this.menu.open('menu1');
  }
}

import { Component, inject, input } from '@angular/core';
import { MenuController } from '@ionic/angular/menu-controller';
import { Loader } from '@services/feedback/loader';
import { BackButton } from '@services/navigation/back-button';
import { OpenView, siteName } from '@services/views/open-view';
import { IconButtonComponent } from '../icon/icon-button.component';
import { UnsentFilesComponent } from '../state/unsent-files.component';

/** The top bar of a screen. Content marked `logo` stands before the title, the rest at the right end. */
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
  /** The title. While the customer's name isn't known it is empty, and the site's number shows instead. */
  readonly heading = input.required<string>();
  readonly subheading = input<string | null>();
  /** The button before the title. The arrow runs the screen's own back action (`onBack`), if it has one. */
  readonly start = input<'menu' | 'back'>('back');

  private readonly menu = inject(MenuController);
  private readonly loader = inject(Loader);
  protected readonly back = inject(BackButton);
  protected readonly view = inject(OpenView);
  protected readonly siteName = siteName;

  /** Puts the loader aside first, so that the user can also leave a list that doesn't finish loading. */
  protected openMenu(): void {
    this.loader.putAside();
    void this.menu.open('menu1');
  }
}

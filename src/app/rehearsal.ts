import {
  ApplicationRef,
  createComponent,
  EnvironmentInjector,
  inject,
  Injectable,
  Injector,
  type Type,
} from '@angular/core';
import { SAMPLE_LEAD } from '@components/leads/loaded-lead';
import { SCREENS, type ScreenName } from '@services/navigation/navigation';
import { OpenView } from '@services/views/open-view';
import { quietMoment } from './quiet-moment';

/** The detail that is drawn. It has most kinds of parts, and reads nothing before it is entered. */
const SCREEN: ScreenName = 'SiteVisitDetailPage';

/**
 * Draws a detail screen out of sight while the app is idle. The browser then has ready what all details
 * share, so that the first one opens as quickly as later ones: on a slow phone some 200 ms sooner.
 */
@Injectable({ providedIn: 'root' })
export class Rehearsal {
  private readonly app = inject(ApplicationRef);
  private readonly environmentInjector = inject(EnvironmentInjector);
  private readonly whenQuiet = quietMoment();
  private readonly load = inject(SCREENS)[SCREEN];
  private wasHeld = false;

  async hold(): Promise<void> {
    if (this.wasHeld) return;
    this.wasHeld = true;
    await this.whenQuiet();
    const view = await this.load?.();
    if (!view) return;

    const stage = document.createElement('div');
    stage.inert = true;
    stage.style.cssText = 'position: fixed; inset: 0; visibility: hidden; contain: strict';
    document.querySelector('ion-app')?.append(stage);
    // Drawing the screen twice makes the first real one open even faster.
    for (let time = 0; time < 2; time++) {
      await this.whenQuiet();
      stage.replaceChildren();
      this.draw(view, stage);
    }
  }

  private draw(view: Type<unknown>, stage: HTMLElement): void {
    const { environmentInjector } = this;
    const providers = [
      { provide: OpenView, useValue: new OpenView() },
      { provide: SAMPLE_LEAD, useValue: { CURRENT_STAGE: 'SITE_VISIT' } },
    ];
    const screen = createComponent(view, {
      environmentInjector,
      elementInjector: Injector.create({ providers, parent: environmentInjector }),
      hostElement: stage.appendChild(document.createElement('div')),
    });
    try {
      screen.setInput('leadId', '');
      screen.setInput('dealerCode', '');
      this.app.attachView(screen.hostView);
      screen.changeDetectorRef.detectChanges();
      stage.getBoundingClientRect();
      // Copies of the elements with icons stay on the page, since the browser keeps an icon ready only while
      // it is in use.
      const drawings = [...stage.querySelectorAll('app-icon, select')].map((element) => element.cloneNode());
      stage.append(...drawings);
    } finally {
      screen.destroy();
    }
  }
}

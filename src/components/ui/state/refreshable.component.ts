import { Component, ElementRef, inject, output, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';

/** The scrolling body of a screen that can be pulled down to load it again. */
@Component({
  selector: 'app-refreshable',
  imports: [IonContent, IonRefresher, IonRefresherContent],
  styles: ':host { display: contents; }',
  template: `
    <ion-content>
      <ion-refresher #refresher slot="fixed" (ionRefresh)="refresh.emit(); refresher.complete()">
        <ion-refresher-content pullingText="Pull to refresh" refreshingText="Refreshing..." />
      </ion-refresher>
      <ng-content />
    </ion-content>
  `,
})
export class RefreshableComponent {
  readonly refresh = output();

  private readonly refresher = viewChild.required(IonRefresher);

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // If the whole screen scrolls and isn't at its top, a pull only scrolls up, and doesn't refresh.
    const heed = () => (this.refresher().disabled = !!host.closest('.ion-page')?.scrollTop);
    host.addEventListener('touchstart', heed, { capture: true, passive: true });
  }
}

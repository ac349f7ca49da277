import { Component, inject } from '@angular/core';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { IonContent } from '@ionic/angular/ion-content';
import { BackRules } from '@services/admin/back-rules';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';

@Component({
  selector: 'page-maincarpenterpage',
  imports: [IonContent, PageHeaderComponent, StepRowComponent],
  template: `
    <app-page-header start="menu" heading="My Carpenter" />
    <ion-content>
      <div class="page">
        <div class="card-grid">
          <button
            appStepRow="Schedule Carpenter Visit"
            note="The month's visits, and a new one"
            (click)="navigation.push('CarpentervisitplannerPage')"
          ></button>
          <button
            appStepRow="Manage Carpenter"
            note="Your carpenters and their helpers"
            (click)="navigation.push('ManagecarpenterPage')"
          ></button>
          <button
            appStepRow="Share Site Details"
            note="By SMS, for sites in dispatch or installation"
            (click)="navigation.push('CarpenterSitesPage')"
          ></button>
        </div>
      </div>
    </ion-content>
  `,
})
export class MainCarpenterPage {
  protected readonly navigation = inject(Navigation);

  constructor() {
    const rules = inject(BackRules);
    onBack(() => rules.askForHome('DispatchPage'));
  }
}

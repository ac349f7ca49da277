import { Component } from '@angular/core';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { IonContent } from '@ionic/angular/ion-content';

/** The screen that the address "#/query-wf" opens. It has no content. */
@Component({
  selector: 'page-query-wf',
  imports: [IonContent, PageHeaderComponent],
  template: '<app-page-header heading="queryWF" /><ion-content />',
})
export class QueryWfPage {}

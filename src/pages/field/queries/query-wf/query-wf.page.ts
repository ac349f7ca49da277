import { Component } from '@angular/core';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { IonContent } from '@ionic/angular/ion-content';

/** Where the address "#/query-wf" leads. It has no content. */
@Component({
  selector: 'page-query-wf',
  imports: [IonContent, PageHeaderComponent],
  template: '<app-page-header heading="queryWF" /><ion-content />',
})
export class QueryWfPage {}

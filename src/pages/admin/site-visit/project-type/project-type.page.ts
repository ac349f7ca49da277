import { Component, computed, inject, input, signal } from '@angular/core';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { SelectComponent } from '@components/ui/form/select.component';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { VISIT_LOOK } from '@services/admin/site-visit/visit-steps';
import { PROJECT_TYPES, sqNameFor } from '@services/admin/sites/project-types';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { plainStep } from '@services/admin/sites/site-update';
import { Sites } from '@services/admin/sites/sites';
import { Dialogs } from '@services/feedback/dialogs';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';

const question = (type: string, isEdited: boolean) =>
  isEdited
    ? `You have edited project type as "${type}". Once confirmed cannot be updated again. Are you sure you want to Confirm this Project Type?`
    : `You have made no change to project type. Once confirmed cannot be updated again. Do you want to confirm "${type}" as the Project Type?`;

@Component({
  selector: 'page-project-type',
  imports: [FieldComponent, FormPageComponent, SelectComponent],
  template: `
    <app-form-page
      class="short"
      heading="Confirm Project Type"
      [subheading]="param1().CUSTOMER_NAME"
      [enterSubmits]="true"
      (submitted)="confirmProject()"
    >
      <section class="card">
        <div class="fields">
          <app-field label="Project Type:">
            <app-select
              placeholder="Select Project Type"
              [options]="types"
              [value]="types.includes(projectType()) ? projectType() : ''"
              (valueChange)="chosen.set($event)"
            />
          </app-field>
          <app-field label="SQ Name:"><input disabled [value]="sqName()" /></app-field>
        </div>
      </section>
      <button actions class="button primary">Confirm Project Type</button>
    </app-form-page>
  `,
})
export class ProjectTypePage {
  readonly param1 = input.required<SiteRecord>();

  private readonly sites = inject(Sites);
  private readonly dialogs = inject(Dialogs);
  private readonly submit = olderSubmitter();
  private readonly closeScreen = screenCloser();

  protected readonly types: readonly string[] = PROJECT_TYPES;
  /** The type that the user has chosen. Empty until then. */
  protected readonly chosen = signal('');
  protected readonly projectType = computed(() => this.chosen() || (this.param1().PROJECT_TYPE ?? ''));
  protected readonly sqName = computed(() => this.sqNameOf(this.param1()));

  constructor() {
    askBeforeLeaving(() => !!this.chosen());
  }

  protected confirmProject(): void {
    const site = this.param1();
    const PROJECT_TYPE = this.projectType();
    const step = (now: SiteRecord) =>
      plainStep('PROJECT_TYPE_CONFIRMED', { PROJECT_TYPE, SQ_NAME: this.sqNameOf(now) });
    const look = { ...VISIT_LOOK, failure: 'Project Type updation failed !' };
    void this.submit({
      confirm: () =>
        this.dialogs.confirmYesFirst(question(PROJECT_TYPE, PROJECT_TYPE !== (site.PROJECT_TYPE ?? ''))),
      send: () => this.sites.update(site, step, look),
      success: 'Project type has been confirmed successfully !',
      done: this.closeScreen,
    });
  }

  private sqNameOf({ SQ_NAME }: SiteRecord): string {
    return this.chosen() ? sqNameFor(SQ_NAME, this.chosen()) : (SQ_NAME ?? '');
  }
}

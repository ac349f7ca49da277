import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { type DeskUser, personName } from '@services/records/desks/desk-site';
import { Lookup } from '@services/requests/lookup';
import { OpenView, siteName } from '@services/views/open-view';
import { OverlayRef } from '@services/views/overlays';
import { submitter } from '@services/writes/submitter';
import { FieldComponent } from '../../ui/form/field.component';
import { NeedsDirective } from '../../ui/form/needs.directive';
import { SelectComponent } from '../../ui/form/select.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';

export interface Assignment {
  members: () => Promise<DeskUser[]>;
  /** Whether the members are sorted by name, or stay in the order of the reply. */
  byName: boolean;
  /** Whether a toast tells that the members couldn't be loaded, besides the "Try again" in the form. */
  tellsFailure: boolean;
  send: (memberId: string) => Promise<unknown>;
}

const TOAST_DELAY = 300;

/** The form in a desk's modal that assigns a site to one of the desk's members. */
@Component({
  selector: 'app-assign-form',
  imports: [FieldComponent, IconButtonComponent, LoadFailedComponent, NeedsDirective, SelectComponent],
  host: { class: 'sheet' },
  template: `
    <div class="heading-row">
      <h2>Assign To</h2>
      <button appIconButton="close" label="Close" (click)="overlay.close('backdrop')"></button>
    </div>
    <p class="muted">
      {{ site }}
      @if (holderName(); as name) {
        <br />With {{ name }}
      }
    </p>
    <app-field label="Member">
      <app-select placeholder="Select Member" [options]="memberList()" [(value)]="selectedMember" />
    </app-field>
    <app-load-failed text="The members could not be loaded." [lookup]="members" />
    <div class="sheet-buttons">
      <button
        type="button"
        class="button primary"
        [appNeeds]="{ 'a member': selectedMember() }"
        (click)="onSubmit()"
      >
        Assign
      </button>
    </div>
  `,
})
export class AssignFormComponent implements OnInit {
  readonly assignment = input.required<Assignment>();
  /** The id of the member who has the site. Until somebody has it, that is the name of the desk. */
  readonly holder = input<string>();

  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly submit = submitter();

  protected readonly overlay = inject<OverlayRef<'submit' | 'backdrop'>>(OverlayRef);
  /** The site's name. The user should check it, as the list can have moved just before the tap. */
  protected readonly site = siteName(inject(OpenView).site() ?? {});
  protected readonly members = new Lookup<DeskUser[]>();
  protected readonly selectedMember = signal('');
  protected readonly memberList = computed(() => {
    const list = (this.members.value() ?? []).map((user) => ({
      value: user.USERNAME,
      label: personName(user),
    }));
    return this.assignment().byName ? list.sort((one, other) => one.label.localeCompare(other.label)) : list;
  });
  protected readonly holderName = computed(
    () => this.memberList().find(({ value }) => value === this.holder())?.label,
  );

  ngOnInit(): void {
    const { members, tellsFailure } = this.assignment();
    void this.members.load(
      () => this.loader.during(members()),
      (failure) => tellsFailure && this.toasts.showFailure(failure),
    );
  }

  protected onSubmit(): void {
    void this.submit({
      send: () => this.assignment().send(this.selectedMember()),
      done: () => {
        this.overlay.close('submit');
        setTimeout(() => this.toasts.showToast('Lead has been re-assigned successfully.'), TOAST_DELAY);
      },
    });
  }
}

import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { apply, disabled, form, FormField, FormRoot } from '@angular/forms/signals';
import { FieldComponent } from '@components/ui/form/field.component';
import { trimControls } from '@components/ui/form/rules';
import { SelectComponent } from '@components/ui/form/select.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { IonContent } from '@ionic/angular/ion-content';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { screenCloser } from '@services/navigation/screen-hooks';
import { siteAddress } from '@services/records/lead-capture/site-address';
import { rowsOf } from '@services/requests/answers';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { Lookup } from '@services/requests/lookup';
import { MasterData } from '@services/requests/master-data';
import { UserService } from '@services/session/user.service';
import { parseSiteLocation } from '@services/values/site-location';
import { ADDRESS_RULES, addressOf, localityOf, recordOf } from './address';
import { LocationPickerComponent } from './location-picker.component';

/** Where the kitchen is to be built, with the customer's tax numbers. */
@Component({
  selector: 'page-site-address',
  imports: [
    FieldComponent,
    FormField,
    FormRoot,
    IconButtonComponent,
    IconComponent,
    IonContent,
    LoadFailedComponent,
    LocationPickerComponent,
    NeedsDirective,
    PageHeaderComponent,
    SelectComponent,
  ],
  templateUrl: './site-address.page.html',
})
export class SiteAddressPage implements OnInit {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  /** The lead's `OWNER_GROUP`. */
  readonly leadOwnerDesignation = input<string>();
  /** Some callers pass the lead's creator, but the address is read and sent as the signed-in user. */
  readonly userId = input<string>();

  private readonly http = inject(HttpHelper);
  private readonly masterData = inject(MasterData);
  private readonly user = inject(UserService);
  private readonly navigation = inject(Navigation);
  private readonly closeScreen = screenCloser();
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly submit = submitter();
  private readonly address = signal(addressOf());

  protected readonly disableField = computed(() => {
    const group = this.leadOwnerDesignation();
    const isOwner = typeof group === 'string' && this.user.DESIGNATION().includes(group);
    return this.user.ISDNO() || !(isOwner || this.user.ISADMIN());
  });
  protected readonly addressForm = form(this.address, (path) => {
    disabled(path, { when: () => this.disableField() });
    apply(path, ADDRESS_RULES);
  });
  /** An empty form that was saved would replace the stored address unseen. */
  protected readonly stored = new Lookup<void>();
  protected readonly hasAddress = computed(() => Object.values(this.address()).some(Boolean));
  protected readonly stateList = signal<string[]>([]);
  protected readonly createdLink = signal('');
  protected readonly destination = computed(() => parseSiteLocation(this.createdLink()));
  protected readonly isLocationLocked = signal(true);

  ngOnInit(): void {
    this.load();
  }

  protected load(): void {
    const address = this.stored.load(
      () => this.getSiteInfo(),
      (failure) => this.toasts.showFailure(failure),
    );
    void this.loader.during(Promise.all([address, this.getStateList()]));
  }

  protected enableMap(): void {
    this.isLocationLocked.set(false);
  }

  protected locationConfirm(addressText: string): void {
    this.isLocationLocked.set(true);
    this.address.update((address) => ({ ...address, ...localityOf(addressText, this.stateList()) }));
  }

  protected moveDestinationRoute(destination: { lat: string; lng: string }): void {
    void this.navigation.push('SiteDirectionPage', destination);
  }

  protected onSubmit(): void {
    const { floorNo, addLine1, addLine2, landMark, city, panNo, gstNo } = this.addressForm;
    trimControls(floorNo, addLine1, addLine2, landMark, city, panNo, gstNo);
    void this.submit({
      form: this.addressForm,
      send: () =>
        this.http.postMethod(ApiEndpoints.addAddress, {
          SITE_ID: this.leadId(),
          USER_ID: this.user.USERNAME(),
          AGENT_CODE: this.dealerCode(),
          ...recordOf(this.address()),
        }),
      done: () => this.closeScreen(),
    });
  }

  private async getSiteInfo(): Promise<void> {
    const path = ApiEndpoints.getSiteAddress({ userId: this.user.USERNAME(), siteId: this.leadId() });
    const [stored] = rowsOf(siteAddress)(await this.http.getMethod(path));
    if (!stored) return;
    this.address.set(addressOf(stored));
    this.createdLink.set(stored.SITE_LOCATION_URL ?? '');
    // A stored value that breaks a rule says so at once.
    for (const [name, field] of this.addressForm) if (name !== 'floorNo') field().markAsTouched();
  }

  private async getStateList(): Promise<void> {
    const states = await this.masterData.options('INDIAN_STATES');
    this.stateList.set(states.sort((one, other) => one.localeCompare(other)));
  }
}

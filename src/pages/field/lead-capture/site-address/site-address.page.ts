import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { apply, disabled, form, FormField, FormRoot } from '@angular/forms/signals';
import { Draft } from '@components/leads/draft';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { trimControls } from '@components/ui/form/rules';
import { SelectComponent } from '@components/ui/form/select.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { IonContent } from '@ionic/angular/ion-content';
import { Loader } from '@services/feedback/loader';
import { followWrites } from '@services/navigation/follow-writes';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { Navigation } from '@services/navigation/navigation';
import { screenCloser } from '@services/navigation/screen-hooks';
import type { SiteAddressRecord } from '@services/records/lead-capture/site-address';
import { SiteAddresses } from '@services/records/lead-capture/site-addresses';
import { prefilled } from '@services/records/leads/lead-form';
import { MasterData, type Options } from '@services/requests/master-data';
import { UserService } from '@services/session/user.service';
import { textOf } from '@services/values/held';
import { parseSiteLocation } from '@services/values/site-location';
import { OpenView } from '@services/views/open-view';
import { submitter } from '@services/writes/submitter';
import { ADDRESS_RULES, addressOf, localityOf, recordOf } from './address';
import { LocationPickerComponent } from './location-picker.component';

/** Where the kitchen is to be built, with the customer's tax numbers. */
@Component({
  selector: 'page-site-address',
  imports: [
    DigitsOnlyDirective,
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
  /** Not used, although some screens pass the lead's creator: requests are made as the signed-in user. */
  readonly userId = input<string>();

  private readonly addresses = inject(SiteAddresses);
  private readonly masterData = inject(MasterData);
  private readonly user = inject(UserService);
  private readonly navigation = inject(Navigation);
  private readonly closeScreen = screenCloser();
  private readonly loader = inject(Loader);
  private readonly submit = submitter();
  private readonly record = signal<SiteAddressRecord | undefined>(undefined);
  private readonly draft = new Draft(prefilled(addressOf), this.record);
  private readonly address = this.draft.entries;
  /** The address text of the place picked last. It is kept, as the list of states can come later. */
  private place = '';

  protected readonly customer = textOf(inject(OpenView).site()?.CUSTOMER_NAME);
  protected readonly disableField = computed(() => {
    const group = this.leadOwnerDesignation();
    const isOwner = typeof group === 'string' && this.user.DESIGNATION().includes(group);
    return this.user.ISDNO() || !(isOwner || this.user.ISADMIN());
  });
  protected readonly isReadOnly = this.disableField;
  protected readonly addressForm = form(this.address, (path) => {
    disabled(path, { when: () => this.isReadOnly() });
    apply(path, ADDRESS_RULES);
  });
  /** The form waits for this read: saving an empty form would replace an address that nobody has seen. */
  protected readonly stored = new ToldLookup<void>();
  protected readonly hasAddress = computed(() => Object.values(this.address()).some(Boolean));
  protected readonly stateList = signal<string[]>([]);
  protected readonly createdLink = computed(() => this.record()?.SITE_LOCATION_URL ?? '');
  protected readonly destination = computed(() => parseSiteLocation(this.createdLink()));
  protected readonly isLocationLocked = signal(true);

  constructor() {
    askBeforeLeaving(() => !this.isReadOnly() && this.draft.hasChanged());
    followWrites(this.leadId, () => this.getSiteInfo().catch(() => undefined));
  }

  ngOnInit(): void {
    this.load();
  }

  protected load(): void {
    const address = this.stored.load(() => this.getSiteInfo());
    void this.loader.during(Promise.all([address, this.getStateList()]));
  }

  protected enableMap(): void {
    this.isLocationLocked.set(false);
  }

  protected locationConfirm(addressText: string): void {
    this.isLocationLocked.set(true);
    this.place = addressText || this.place;
    this.address.update((address) => ({ ...address, ...localityOf(addressText, this.stateList()) }));
  }

  protected moveDestinationRoute(destination: { lat: string; lng: string }): void {
    void this.navigation.push('SiteDirectionPage', destination);
  }

  protected onSubmit(): void {
    const { floorNo, addLine1, addLine2, landMark, city, panNo, gstNo } = this.addressForm;
    trimControls(floorNo, addLine1, addLine2, landMark, city, panNo, gstNo);
    const seen = {
      SITE_ID: this.leadId(),
      AGENT_CODE: this.dealerCode(),
      OWNER_GROUP: this.leadOwnerDesignation(),
    };
    void this.submit({
      form: this.addressForm,
      send: () => this.addresses.save(seen, (stored) => recordOf(this.draft.mergedWith(stored))),
      done: () => this.closeScreen(),
    });
  }

  private async getSiteInfo(): Promise<void> {
    const stored = await this.addresses.of(this.leadId());
    this.record.set(stored);
    if (!stored) return;
    // Shows at once which stored values break a rule.
    for (const [name, field] of this.addressForm) if (name !== 'floorNo') field().markAsTouched();
  }

  private async getStateList(): Promise<Options> {
    const states = await this.masterData.options('INDIAN_STATES');
    states.sort((one, other) => one.localeCompare(other));
    if (states.retry) states.retry = () => this.getStateList();
    this.stateList.set(states);
    const { state } = localityOf(this.place, states);
    if (state && !this.address().state) this.address.update((address) => ({ ...address, state }));
    return states;
  }
}

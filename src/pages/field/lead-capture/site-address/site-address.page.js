import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { apply, disabled, form, FormField, FormRoot } from '@angular/forms/signals';
import { Draft } from '@components/leads/draft';
import { FieldComponent } from '@components/ui/form/field.component';
import { trimControls } from '@components/ui/form/rules';
import { SelectComponent } from '@components/ui/form/select.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { asksBeforeLeaving } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { screenCloser } from '@services/navigation/screen-hooks';
import { SiteAddresses } from '@services/records/lead-capture/site-addresses';
import { prefilled } from '@services/records/leads/lead-form';
import { Lookup } from '@services/requests/lookup';
import { MasterData } from '@services/requests/master-data';
import { UserService } from '@services/session/user.service';
import { parseSiteLocation } from '@services/values/site-location';
import { followWrites } from '@services/writes/follow';
import { ADDRESS_RULES, addressOf, localityOf, recordOf } from './address';
import { LocationPickerComponent } from './location-picker.component';
/** Where the kitchen is to be built, with the customer's tax numbers. */
let SiteAddressPage = (() => {
    let _classDecorators = [Component({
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
                PageHeaderComponent,
                SelectComponent,
            ],
            templateUrl: './site-address.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteAddressPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteAddressPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        /** The lead's `OWNER_GROUP`. */
        leadOwnerDesignation = input();
        /** Some callers pass the lead's creator, but the address is read and sent as the signed-in user. */
        userId = input();
        addresses = inject(SiteAddresses);
        masterData = inject(MasterData);
        user = inject(UserService);
        navigation = inject(Navigation);
        closeScreen = screenCloser();
        loader = inject(Loader);
        toasts = inject(Toasts);
        submit = submitter();
        record = signal(undefined);
        draft = new Draft(prefilled(() => addressOf(this.record())), signal(undefined));
        address = this.draft.entries;
        disableField = computed(() => {
            const group = this.leadOwnerDesignation();
            const isOwner = typeof group === 'string' && this.user.DESIGNATION().includes(group);
            return this.user.ISDNO() || !(isOwner || this.user.ISADMIN());
        });
        addressForm = form(this.address, (path) => {
            disabled(path, { when: () => this.disableField() });
            apply(path, ADDRESS_RULES);
        });
        /** An empty form that was saved would replace the stored address unseen. */
        stored = new Lookup();
        hasAddress = computed(() => Object.values(this.address()).some(Boolean));
        stateList = signal([]);
        createdLink = computed(() => this.record()?.SITE_LOCATION_URL ?? '');
        destination = computed(() => parseSiteLocation(this.createdLink()));
        isLocationLocked = signal(true);
        constructor() {
            asksBeforeLeaving(this.draft.hasChanged);
            followWrites(this.leadId, () => this.getSiteInfo().catch(() => undefined));
        }
        ngOnInit() {
            this.load();
        }
        load() {
            const address = this.stored.load(() => this.getSiteInfo(), (failure) => this.toasts.showFailure(failure));
            void this.loader.during(Promise.all([address, this.getStateList()]));
        }
        enableMap() {
            this.isLocationLocked.set(false);
        }
        locationConfirm(addressText) {
            this.isLocationLocked.set(true);
            this.address.update((address) => ({ ...address, ...localityOf(addressText, this.stateList()) }));
        }
        moveDestinationRoute(destination) {
            void this.navigation.push('SiteDirectionPage', destination);
        }
        onSubmit() {
            const { floorNo, addLine1, addLine2, landMark, city, panNo, gstNo } = this.addressForm;
            trimControls(floorNo, addLine1, addLine2, landMark, city, panNo, gstNo);
            const seen = {
                SITE_ID: this.leadId(),
                AGENT_CODE: this.dealerCode(),
                OWNER_GROUP: this.leadOwnerDesignation(),
            };
            void this.submit({
                form: this.addressForm,
                send: () => this.addresses.save(seen, (stored) => recordOf(this.draft.over(addressOf(stored)))),
                done: () => this.closeScreen(),
            });
        }
        async getSiteInfo() {
            const stored = await this.addresses.of(this.leadId());
            this.record.set(stored);
            if (!stored)
                return;
            // A stored value that breaks a rule says so at once.
            for (const [name, field] of this.addressForm)
                if (name !== 'floorNo')
                    field().markAsTouched();
        }
        async getStateList() {
            const states = await this.masterData.options('INDIAN_STATES');
            this.stateList.set(states.sort((one, other) => one.localeCompare(other)));
        }
    };
    return SiteAddressPage = _classThis;
})();
export { SiteAddressPage };

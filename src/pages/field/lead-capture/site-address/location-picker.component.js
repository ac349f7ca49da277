import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, DestroyRef, inject, input, linkedSignal, output, signal } from '@angular/core';
import { FieldComponent } from '@components/ui/form/field.component';
import { SearchPickComponent } from '@components/ui/form/search-pick.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { MapComponent } from '@components/lead-capture/map/map.component';
import { IonContent } from '@ionic/angular/ion-content';
import { positionSearch } from '@components/lead-capture/map/position-search';
import { coordinatesOf, pointText } from '@services/maps/geometry';
import { PlaceSearch } from '@services/maps/place-search';
import { parseSiteLocation } from '@services/values/site-location';
import { NO_LINK } from './address';
const COUNTRY = { centre: { latitude: 21.5, longitude: 79 }, zoom: 5 };
const STREET_ZOOM = 14;
const TYPING_PAUSE = 300;
/** The address screen's map mode: the site is searched for, or taken from where the device is. */
let LocationPickerComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-location-picker',
            imports: [FieldComponent, IconComponent, IonContent, MapComponent, SearchPickComponent],
            templateUrl: './location-picker.component.html',
            styleUrl: './location-picker.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LocationPickerComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LocationPickerComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        storedLink = input.required();
        /** The chosen place's address text, which is empty while none was chosen. */
        confirmed = output();
        places = inject(PlaceSearch);
        positionSearch = positionSearch();
        search = new AbortController();
        onSelectAddress = linkedSignal(() => ({
            description: this.storedLink() || NO_LINK,
            addressText: '',
            location: coordinatesOf(parseSiteLocation(this.storedLink())),
        }));
        scene = computed(() => {
            const site = this.onSelectAddress().location;
            return { site, view: site ? { centre: site, zoom: STREET_ZOOM } : COUNTRY };
        });
        searchText = signal('');
        searchedList = signal([]);
        isLocating = signal(false);
        notice = signal('');
        descriptionOf = (place) => place.description;
        constructor() {
            inject(DestroyRef).onDestroy(() => this.search.abort());
        }
        searchTextChange(text) {
            this.search.abort();
            const { signal: dropped } = (this.search = new AbortController());
            this.searchText.set(text);
            // Enter takes the first suggestion, which must not be one for an earlier text.
            this.searchedList.set([]);
            this.notice.set('');
            if (text.trim())
                setTimeout(() => dropped.aborted || void this.suggest(text, dropped), TYPING_PAUSE);
        }
        onAddressClick(place) {
            this.search.abort();
            // A position that came late would replace this choice.
            this.positionSearch.cancel();
            this.onSelectAddress.set(place);
        }
        async getCurrentLocation() {
            const before = this.onSelectAddress();
            this.searchTextChange('');
            this.isLocating.set(true);
            const location = await this.positionSearch.start();
            // The position is worth having even without its address.
            const place = location && (await this.places.placeAt(location).catch(() => undefined));
            this.isLocating.set(false);
            if (this.onSelectAddress() !== before)
                return;
            if (!location)
                return this.notice.set('Your position is not available.');
            this.onSelectAddress.set({ description: pointText(location), addressText: '', ...place, location });
            if (!place)
                this.notice.set('The address of your position was not found. Please type it into the form.');
        }
        async suggest(text, dropped) {
            const near = this.onSelectAddress().location ?? COUNTRY.centre;
            const found = await this.places.suggest(text, near, dropped).catch(() => undefined);
            if (dropped.aborted)
                return;
            this.searchedList.set(found ?? []);
            if (!found)
                this.notice.set('The search failed. Try again, or type the address into the form.');
            else if (!found.length)
                this.notice.set('No place found.');
        }
    };
    return LocationPickerComponent = _classThis;
})();
export { LocationPickerComponent };

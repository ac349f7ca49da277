import { Component, computed, inject, input, linkedSignal, output, signal } from '@angular/core';
import { FieldComponent } from '@components/form/field.component';
import { SearchPickComponent } from '@components/form/search-pick.component';
import { IconComponent } from '@components/icon/icon.component';
import type { MapScene } from '@components/map/map-scene';
import { MapComponent } from '@components/map/map.component';
import { IonContent } from '@ionic/angular/ion-content';
import { positionSearch } from '@services/device/device-position';
import { coordinatesOf, pointText } from '@services/maps/geometry';
import { type Place, PlaceSearch } from '@services/maps/place-search';
import { parseSiteLocation } from '@services/values/site-location';
import { NO_LINK } from './address';

const COUNTRY = { centre: { latitude: 21.5, longitude: 79 }, zoom: 5 };
const STREET_ZOOM = 14;

/** The address screen's map mode: the site is searched for, or taken from where the device is. */
@Component({
  selector: 'app-location-picker',
  imports: [FieldComponent, IconComponent, IonContent, MapComponent, SearchPickComponent],
  templateUrl: './location-picker.component.html',
  styleUrl: './location-picker.component.css',
})
export class LocationPickerComponent {
  readonly storedLink = input.required<string>();
  /** The chosen place's address text, which is empty while none was chosen. */
  readonly confirmed = output<string>();

  private readonly places = inject(PlaceSearch);
  private readonly positionSearch = positionSearch();

  protected readonly onSelectAddress = linkedSignal((): Omit<Place, 'location'> & Partial<Place> => ({
    description: this.storedLink() || NO_LINK,
    addressText: '',
    location: coordinatesOf(parseSiteLocation(this.storedLink())),
  }));
  protected readonly scene = computed((): MapScene => {
    const site = this.onSelectAddress().location;
    return { site, view: site ? { centre: site, zoom: STREET_ZOOM } : COUNTRY };
  });
  protected readonly searchText = signal('');
  protected readonly searchedList = signal<Place[]>([]);
  protected readonly isLocating = signal(false);
  protected readonly notice = signal('');
  protected readonly descriptionOf = (place: Place) => place.description;

  protected async searchTextChange(text: string): Promise<void> {
    this.searchText.set(text);
    const found = await this.places.suggest(text);
    if (text !== this.searchText()) return;
    this.searchedList.set(found);
    this.notice.set(text.trim() && !found.length ? 'No place found.' : '');
  }

  protected onAddressClick(place: Place): void {
    // A position that came late would replace this choice.
    this.positionSearch.cancel();
    this.onSelectAddress.set(place);
  }

  protected async getCurrentLocation(): Promise<void> {
    const before = this.onSelectAddress();
    void this.searchTextChange('');
    this.isLocating.set(true);
    const location = await this.positionSearch.start();
    const place = location && (await this.places.placeAt(location));
    this.isLocating.set(false);
    if (this.onSelectAddress() !== before) return;
    if (location)
      this.onSelectAddress.set({ description: pointText(location), addressText: '', ...place, location });
    else this.notice.set('Your position is not available.');
  }
}

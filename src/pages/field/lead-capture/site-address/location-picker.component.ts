import { Component, computed, DestroyRef, inject, input, linkedSignal, output, signal } from '@angular/core';
import type { MapScene } from '@components/lead-capture/map/map-scene';
import { MapComponent } from '@components/lead-capture/map/map.component';
import { positionSearch } from '@components/lead-capture/map/position-search';
import { FieldComponent } from '@components/ui/form/field.component';
import { SearchPickComponent } from '@components/ui/form/search-pick.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { IonContent } from '@ionic/angular/ion-content';
import { coordinatesOf, pointText } from '@services/maps/geometry';
import { type Place, PlaceSearch } from '@services/maps/place-search';
import { onBack } from '@services/navigation/back-button';
import { parseSiteLocation } from '@services/values/site-location';
import { NO_LINK } from './address';

const COUNTRY = { centre: { latitude: 21.5, longitude: 79 }, zoom: 5 };
const STREET_ZOOM = 14;
const TYPING_PAUSE = 300;

/** The map of the address screen. People search for the site, or take the position of their device. */
@Component({
  selector: 'app-location-picker',
  imports: [FieldComponent, IconComponent, IonContent, MapComponent, SearchPickComponent],
  templateUrl: './location-picker.component.html',
  styleUrl: './location-picker.component.css',
})
export class LocationPickerComponent {
  readonly storedLink = input.required<string>();
  /** Sends the address text of the chosen place, or an empty text if none was chosen. */
  readonly confirmed = output<string>();

  private readonly places = inject(PlaceSearch);
  private readonly positionSearch = positionSearch();
  private search = new AbortController();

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

  constructor() {
    inject(DestroyRef).onDestroy(() => this.search.abort());
    // Back leads to the address form, which keeps what was typed there.
    onBack(() => this.confirmed.emit(''));
  }

  protected searchTextChange(text: string): void {
    this.search.abort();
    const { signal: dropped } = (this.search = new AbortController());
    this.searchText.set(text);
    // Removes the suggestions for the earlier text, since Enter would take the first of them.
    this.searchedList.set([]);
    this.notice.set('');
    if (text.trim()) setTimeout(() => dropped.aborted || void this.suggest(text, dropped), TYPING_PAUSE);
  }

  protected onAddressClick(place: Place): void {
    this.search.abort();
    // A position that is found later would replace this choice.
    this.positionSearch.cancel();
    this.onSelectAddress.set(place);
  }

  protected async getCurrentLocation(): Promise<void> {
    const before = this.onSelectAddress();
    this.searchTextChange('');
    this.isLocating.set(true);
    const location = await this.positionSearch.start();
    // The position is used even if its address can't be found.
    const place = location && (await this.places.placeAt(location).catch(() => undefined));
    this.isLocating.set(false);
    if (this.onSelectAddress() !== before) return;
    if (!location) return this.notice.set('Your position is not available.');
    this.onSelectAddress.set({ description: pointText(location), addressText: '', ...place, location });
    if (!place) this.notice.set('The address of your position was not found. Please type it into the form.');
  }

  private async suggest(text: string, dropped: AbortSignal): Promise<void> {
    const near = this.onSelectAddress().location ?? COUNTRY.centre;
    const found = await this.places.suggest(text, near, dropped).catch(() => undefined);
    if (dropped.aborted) return;
    this.searchedList.set(found ?? []);
    if (!found) this.notice.set('The search failed. Try again, or type the address into the form.');
    else if (!found.length) this.notice.set('No place found.');
  }
}

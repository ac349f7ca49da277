import { inject, Injectable, signal } from '@angular/core';
import { Toasts } from '../../feedback/toasts';
import { type DiscountCaps, NO_DISCOUNTS, type QuotationDropdownLists } from '../../records/design/quotation';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { MasterData, option } from '../../requests/master-data';
import { list, number, record, text } from '../../requests/reader';
import { succeeded } from '../../requests/replies';
import { sort_array_by_key } from '../../values/sorting';

/** A cap that is no number allows no discount. */
const discountCap = record({ CATEGORY: text, MAX_DISCOUNT: number });
const choices = record({ SPACE: list(option), TYPE: list(option), THEME: list(option) });

const CAP_OF_CATEGORY = new Map<string, keyof DiscountCaps>([
  ['MATERIAL', 'material_discount_maxCap'],
  ['APPLIANCES', 'appliances_discount_maxCap'],
  ['ADDITIONAL_PRODUCTS_NIP', 'additionalProducts_discount_maxCap'],
  ['INSTALLATION', 'installation_discount_maxCap'],
]);

/** The master data of quotations. Discount caps and terms are kept for the next one, on any screen. */
@Injectable({ providedIn: 'root' })
export class QuotationSettings {
  private readonly http = inject(HttpHelper);
  private readonly masterData = inject(MasterData);
  private readonly toasts = inject(Toasts);
  private readonly caps = signal(NO_DISCOUNTS);
  private readonly terms = signal<{ ID: number; VALUE: string }[]>([]);

  readonly discountCaps = this.caps.asReadonly();
  readonly quoatationTNCList = this.terms.asReadonly();

  /** Loads the discount caps. One without a row keeps its value. Without any rows, no discount is allowed. */
  async getQuotationDiscountList(): Promise<void> {
    const before = this.caps();
    const rows = await this.masterData.masterListOf(discountCap, 'QUOTATION_DISCOUNT_MAX_CAP').catch(() => {
      // A later read has succeeded meanwhile, so this failure doesn't matter.
      if (this.caps() !== before) return undefined;
      this.toasts.showToast('Failed to fetch list of discounts required for quotation generation.!!');
      return [];
    });
    if (!rows) return;
    if (!rows.length) return this.caps.set(NO_DISCOUNTS);
    const caps = { ...this.caps() };
    for (const { CATEGORY, MAX_DISCOUNT } of rows) {
      const cap = CAP_OF_CATEGORY.get(CATEGORY);
      if (cap) caps[cap] = MAX_DISCOUNT;
    }
    this.caps.set(caps);
  }

  /** Loads the caps if there are none when a quotation is made, as the last read may have failed. */
  async getMissingDiscounts(): Promise<void> {
    if (this.caps() === NO_DISCOUNTS) await this.getQuotationDiscountList();
  }

  async getQuotationTerms(): Promise<void> {
    try {
      const rows = await this.masterData.masterList('QUOTATION_TNC');
      this.terms.set(
        sort_array_by_key(
          rows.map((row) => ({ ...row, ID: Number(row.ID) })),
          'ID',
        ),
      );
    } catch {
      this.terms.set([]);
      this.toasts.showToast('Failed to fetch Terms & Consitions list required for quotation generation.!!');
    }
  }

  /** Null when the service refuses; rejects when the request fails. */
  async getQuotationDropdownList(projectType: string): Promise<QuotationDropdownLists | null> {
    const path = ApiEndpoints.getDropDown('QUOTATION_DROPDOWN', { subCategoryType: projectType });
    const reply = await this.http.getMethod(path);
    if (!succeeded(reply)) return null;
    const { SPACE, TYPE, THEME } = choices.read(reply?.USER_DATA) ?? choices.blank();
    return { spaceArray: SPACE, typeArray: TYPE, themeArray: THEME };
  }
}

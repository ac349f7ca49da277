import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { Loader } from '../../feedback/loader';
import { Toasts } from '../../feedback/toasts';
import { FileOutput } from '../../files/file-output';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { reads } from '../../requests/paths';
import { byName, type Kind, list, record, text } from '../../requests/reader';
import { succeeded } from '../../requests/replies';
import { hasStatus } from '../../requests/send';
import { toBase64 } from '../../values/texts';
import { firstFailure } from '../../writes/submitter';
import { PlatformCalls } from '../platform-calls';
import { platformMessage } from '../platform-replies';

type EtoProduct = Record<string, string | number | boolean>;

/** A value for the workbook, as it comes. If it is empty, an empty text keeps its column in place. */
const cell: Kind<EtoProduct[string]> = {
  read: (value) =>
    typeof value === 'number' || typeof value === 'boolean' ? value : (text.read(value) ?? ''),
};
const etoProducts = record({ products: list(byName(cell)) });

const INVALID_CREDENTIALS = 'Invalid user ID or password.Please check your credentials and try again.!!';

const isGiven = (typed: string) => typed !== '' && typed !== ' ';

/** Downloads a design's ETO quotation as a workbook, after a sign-in of its own. */
@Injectable({ providedIn: 'root' })
export class EtoQuotation {
  static readonly isOfEachView = true;

  private readonly http = inject(HttpHelper);
  private readonly platform = inject(PlatformCalls);
  private readonly files = inject(FileOutput);
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);

  /** Never rejects. */
  async ETOAuthenticateAlertController(
    projectId: string,
    isFullHomeDesign: boolean,
    siteId: string,
  ): Promise<void> {
    const isSignedIn = await this.dialogs.prompt({
      title: 'ETO Login',
      message: 'Please enter a valid User ID and Password to download ETO Quotation',
      inputs: [
        { name: 'USER_ID', label: 'User ID', placeholder: 'Enter User ID' },
        { name: 'Password', label: 'Password', placeholder: 'Enter password', type: 'password' },
      ],
      submit: 'Submit',
      attempt: async ({ USER_ID = '', Password = '' }) => {
        const problem =
          firstFailure([
            [isGiven(USER_ID), 'User Id missing..., Please enter a valid User ID.!!'],
            [isGiven(Password), 'Password missing..., Please enter a valid Password.!!'],
          ]) ?? (await this.refusalOf(USER_ID.trim().toUpperCase(), Password.trim()));
        this.toasts.showToast(problem);
        return !problem;
      },
    });
    if (isSignedIn) await this.generateETOQuotationExcel(projectId, isFullHomeDesign, siteId);
  }

  /** Never rejects. */
  async generateETOQuotationExcel(
    projectId: string,
    isFullHomeDesign: boolean,
    siteId: string,
  ): Promise<void> {
    const make = async () => {
      const products = await this.getETOQuotationJSON(projectId, isFullHomeDesign);
      if (products?.length)
        await this.files.convertJSONToExcel(products, `SITE_ID-${siteId}`, 'ETO Quotation');
      else this.toasts.showToast('No ETO Quotation found for the given design.!!');
    };
    try {
      await this.loader.during(make(), 'Please wait downloading ETO Quotation Excel File...');
    } catch (failure) {
      const reason = platformMessage(failure);
      this.toasts.showToast(`Unable to download ETO Quotation,Please try again later.!! ${reason}`);
    }
  }

  async getETOQuotationJSON(projectId: string, isFullHomeDesign: boolean): Promise<EtoProduct[] | null> {
    const path = ApiEndpoints.getETOQuotation(projectId, isFullHomeDesign);
    return (await this.platform.read(() => this.http.getMethodVazeva(path), etoProducts))?.products ?? null;
  }

  /**
   * Gives the text for a failed sign-in, or nothing. The service wants the password in the address, and not
   * percent-encoded, so this call must never be logged.
   */
  private async refusalOf(userId: string, password: string): Promise<string | undefined> {
    const credentials = toBase64(`${userId}:${password}`);
    const path = reads(`${ApiEndpoints.getDropDown('VERIFY_ETO')}&subCategoryType=${credentials}`);
    try {
      return succeeded(await this.loader.during(this.http.getMethod(path))) ? undefined : INVALID_CREDENTIALS;
    } catch (failure) {
      return hasStatus(failure, 400)
        ? INVALID_CREDENTIALS
        : 'Unexpected technical error occured while verifying user ID and password.Please try again later.';
    }
  }
}

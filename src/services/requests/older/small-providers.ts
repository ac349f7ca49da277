import { Injectable } from '@angular/core';
import { frontLine, main, storing } from './operations';

@Injectable({ providedIn: 'root' })
export class CreateCustomerProvider {
  readonly createCustomerNow = storing(main('ADD_CUSTOMER'));
  readonly updateCustomer = storing(main('UPDATE_CUSTOMER'));
}

@Injectable({ providedIn: 'root' })
export class UpdateSiteProvider {
  readonly updateSiteNow = storing(main('UPDATE_SITE'));
  readonly updateSiteNow1 = storing(main('TestUpdate'));
  readonly getHistory = main('SITE_HISTORY');
  readonly updateDispatch = storing(main('DISPATCH_UPDATE'));
}

@Injectable({ providedIn: 'root' })
export class GetTaskTaskHistoryProvider {
  readonly gettaskHistoryDownload = main('DOWNLOAD_SITE_HISTORY');
}

@Injectable({ providedIn: 'root' })
export class GenrateOtpProvider {
  readonly validateOTP = frontLine('VERIFY_OTP');
}

@Injectable({ providedIn: 'root' })
export class GetCreatedLeadsProvider {
  readonly getSiteNow = main('getSite');
  readonly get100SiteNow = main('getTop100Site');
  readonly getSiteStatus = main('getSiteStatus');
  readonly searchSiteNow = main('getSiteBySearch');
  readonly getSitesByDateFilter = main('FILTER_SITES');
  readonly getLostReasonsFromServer = main('LOST_REASONS');
}

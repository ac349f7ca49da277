import { Injectable } from '@angular/core';
import { reads, stores } from '../paths';
import { frontLine, main, makesFile } from './operations';

@Injectable({ providedIn: 'root' })
export class CreateCustomerProvider {
  readonly createCustomerNow = main(stores('ADD_CUSTOMER'));
  readonly updateCustomer = main(stores('UPDATE_CUSTOMER'));
}

@Injectable({ providedIn: 'root' })
export class UpdateSiteProvider {
  readonly updateSiteNow = main(stores('UPDATE_SITE'));
  readonly updateSiteNow1 = main(stores('TestUpdate'));
  readonly getHistory = main(reads('SITE_HISTORY'));
  readonly updateDispatch = main(stores('DISPATCH_UPDATE'));
}

@Injectable({ providedIn: 'root' })
export class GetTaskTaskHistoryProvider {
  readonly gettaskHistoryDownload = makesFile(reads('DOWNLOAD_SITE_HISTORY'));
}

@Injectable({ providedIn: 'root' })
export class GenrateOtpProvider {
  readonly validateOTP = frontLine(reads('VERIFY_OTP'));
}

@Injectable({ providedIn: 'root' })
export class GetCreatedLeadsProvider {
  readonly getSiteNow = main(reads('getSite'));
  readonly get100SiteNow = main(reads('getTop100Site'));
  readonly getSiteStatus = main(reads('getSiteStatus'));
  readonly searchSiteNow = main(reads('getSiteBySearch'));
  readonly getSitesByDateFilter = main(reads('FILTER_SITES'));
  readonly getLostReasonsFromServer = main(reads('LOST_REASONS'));
}

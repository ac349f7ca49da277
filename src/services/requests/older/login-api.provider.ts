import { Injectable } from '@angular/core';
import { environment } from '../../settings/environment';
import { mainHeaders } from '../headers';
import { reads, stores, tells } from '../paths';
import { TIMEOUT } from '../send';
import { frontLine, main, post, uploadTo } from './operations';

/** The sign-in's first calls, and most calls of the administrator build. */
@Injectable({ providedIn: 'root' })
export class LoginApiProvider {
  // Leads.
  readonly CreateSiteNow = main(stores('ADD_SITE'));
  readonly sendExistingCrossLead = main(stores('SEND_EXISTING_CROSS_LEAD'));
  readonly sendNewCrossLead = main(stores('SEND_NEW_CROSS_LEAD'));
  readonly workFlowController = main(stores('workFlowController'), { raw: true });
  readonly addKRFNow = main(stores('ADD_KRF'));
  readonly GetKRFNow = main(reads('GET_KRF'));

  // Comments and notifications.
  readonly getCOmmentsNow = frontLine(reads('GET_COMMENT2'), { raw: true });
  readonly addSiteNow = frontLine(stores('ADD_COMMENT2'));
  readonly updateQueryStatus = frontLine(tells('UPDATE_QUERY_STATUS_COMMENT'), { raw: true });
  readonly createNotification = main(tells('createNotification'));
  readonly getNotification = main(reads('getNotification'));
  readonly getNotificationCount = main(reads('getNotificationCount'));
  readonly notificationUpdateForRead = main(tells('notificationUpdateForRead'));

  // Text messages.
  readonly getVarnouserdetails = main(reads('GET_ZIVAV_USER_DETAILS'));
  readonly sendSmsDetails = main(tells('SEND_SITE_DETAILS_AS_SMS'));
  readonly sendSms = frontLine(tells('SHARE_DETAILS_AS_SMS'));
  readonly getOTP = frontLine(tells('GENERATE_OTP'));

  // Visits and carpenters.
  readonly getSiteForVisits = main(reads('GET_SITE_FOR_VISITS'));
  readonly GetSiteVisits = main(reads('GET_VISIT_PLANNED'));
  readonly CreateSiteVisitNow = main(stores('CREATE_VISIT_PLANNER'));
  readonly CreateCarpenterVisitNow = main(stores('CREATE_VISIT_PLANNER'));
  readonly GetCarpenter = main(reads('SELECT_CARPENTER'));
  readonly addCarpenter = main(stores('ADD_CARPENTER'));
  readonly editCarpenter = main(stores('EDIT_CARPENTER'));

  // Payments and dispatch.
  readonly CreatePaymentDetails = main(stores('CREATE_PAYMENT_DETAILS'));
  readonly GetPaymentDetails = main(reads('GET_PAYMENT_DETAILS'));
  readonly CreateDispatchDetails = main(stores('CREATE_DISPATCH_DETAILS'));
  readonly GetDispatchDetails = main(reads('GET_DISPATCH_DETAILS'));

  // Installation.
  readonly getSiteReadinessMaster = main(reads('GET_SITE_READINESS_MASTER'));
  readonly getSiteReadinessForm = main(reads('GET_SITE_READINESS_FORM'));
  readonly addSiteReadinessForm = main(stores('ADD_SITE_READINESS_FORM'));
  readonly GetSiteWorkMaster = main(reads('getSiteWorkMaster'));
  readonly GetSiteWorkDetails = main(reads('getSiteWorkDetails'));
  readonly CreateSiteWorkDetails = main(stores('createSiteWorkDetails'));
  readonly CreateJCForm = main(stores('CREATE_JC_FORM'));
  readonly CreateQCForm = main(stores('CREATE_QC_FORM'));
  readonly CreateIJCForm = main(stores('CREATE_IJC_FORM'));

  // Misc orders.
  readonly CreateMiscOrder = main(stores('CREATE_MISC_ORDER'));
  readonly GetMiscOrders = main(reads('GET_MISC_ORDER'));
  readonly EditMiscOrder = main(stores('EDIT_MISC_ORDER'));

  // Logs.
  readonly getTrackingDetails = frontLine(tells('APP_TRACKING'));
  readonly pushLog = main(tells('VazuzIruzoz'));

  // Uploads.
  readonly uploadFile1 = uploadTo();
  readonly uploadFile = uploadTo('carpenter');

  uploadImg5(
    _form: unknown,
    file: { name: string },
    data: Blob,
    name: string,
    folder: string,
    timeout: number,
  ) {
    return this.uploadFile1(file.name, data, name, folder, timeout);
  }

  async login(credentials: string): Promise<unknown> {
    const headers = { ...mainHeaders(credentials), 'Access-Control-Allow-Origin': '*' };
    const result = await post({ url: environment.zivavLogin, headers, body: '', timeout: TIMEOUT.usual });
    console.log(result instanceof Error ? 'login error=' : 'login response=', result);
    return result;
  }
}

import { Injectable } from '@angular/core';
import { environment } from '../../settings/environment';
import { mainHeaders } from '../headers';
import { frontLine, main, post, storing, TIMEOUT, uploadTo } from './operations';

/** The sign-in's first calls, and most calls of the administrator build. */
@Injectable({ providedIn: 'root' })
export class LoginApiProvider {
  // Leads.
  readonly CreateSiteNow = storing(main('ADD_SITE'));
  readonly sendExistingCrossLead = storing(main('SEND_EXISTING_CROSS_LEAD'));
  readonly sendNewCrossLead = storing(main('SEND_NEW_CROSS_LEAD'));
  readonly workFlowController = storing(main('workFlowController', { raw: true }));
  readonly addKRFNow = storing(main('ADD_KRF'));
  readonly GetKRFNow = main('GET_KRF');

  // Comments and notifications.
  readonly getCOmmentsNow = frontLine('GET_COMMENT2', { raw: true });
  readonly addSiteNow = storing(frontLine('ADD_COMMENT2'));
  readonly updateQueryStatus = frontLine('UPDATE_QUERY_STATUS_COMMENT', { raw: true });
  readonly createNotification = main('createNotification');
  readonly getNotification = main('getNotification');
  readonly getNotificationCount = main('getNotificationCount');
  readonly notificationUpdateForRead = main('notificationUpdateForRead');

  // Text messages.
  readonly getVarnouserdetails = main('GET_ZIVAV_USER_DETAILS');
  readonly sendSmsDetails = main('SEND_SITE_DETAILS_AS_SMS');
  readonly sendSms = frontLine('SHARE_DETAILS_AS_SMS');
  readonly getOTP = frontLine('GENERATE_OTP');

  // Visits and carpenters.
  readonly getSiteForVisits = main('GET_SITE_FOR_VISITS');
  readonly GetSiteVisits = main('GET_VISIT_PLANNED');
  readonly CreateSiteVisitNow = storing(main('CREATE_VISIT_PLANNER'));
  readonly CreateCarpenterVisitNow = storing(main('CREATE_VISIT_PLANNER'));
  readonly GetCarpenter = main('SELECT_CARPENTER');
  readonly addCarpenter = storing(main('ADD_CARPENTER'));
  readonly editCarpenter = main('EDIT_CARPENTER');

  // Payments and dispatch.
  readonly CreatePaymentDetails = storing(main('CREATE_PAYMENT_DETAILS'));
  readonly GetPaymentDetails = main('GET_PAYMENT_DETAILS');
  readonly CreateDispatchDetails = storing(main('CREATE_DISPATCH_DETAILS'));
  readonly GetDispatchDetails = main('GET_DISPATCH_DETAILS');

  // Installation.
  readonly getSiteReadinessMaster = main('GET_SITE_READINESS_MASTER');
  readonly getSiteReadinessForm = main('GET_SITE_READINESS_FORM');
  readonly addSiteReadinessForm = storing(main('ADD_SITE_READINESS_FORM'));
  readonly GetSiteWorkMaster = main('getSiteWorkMaster');
  readonly GetSiteWorkDetails = main('getSiteWorkDetails');
  readonly CreateSiteWorkDetails = storing(main('createSiteWorkDetails'));
  readonly CreateJCForm = storing(main('CREATE_JC_FORM'));
  readonly CreateQCForm = storing(main('CREATE_QC_FORM'));
  readonly CreateIJCForm = storing(main('CREATE_IJC_FORM'));

  // Misc orders.
  readonly CreateMiscOrder = storing(main('CREATE_MISC_ORDER'));
  readonly GetMiscOrders = main('GET_MISC_ORDER');
  readonly EditMiscOrder = storing(main('EDIT_MISC_ORDER'));

  // Logs.
  readonly getTrackingDetails = frontLine('APP_TRACKING');
  readonly pushLog = main('VazuzIruzoz');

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
    const result = await post({ url: environment.zivavLogin, headers, body: '', timeout: TIMEOUT });
    console.log(result instanceof Error ? 'login error=' : 'login response=', result);
    return result;
  }
}

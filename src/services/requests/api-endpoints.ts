import { environment } from '../settings/environment';
import { WritePath } from './write-path';

type Id = string | number;
type Query<Key extends string> = Record<Key, Id>;

/** A path with its query, in the order given. Values are percent-encoded; absent ones are left out. */
function withQuery(path: string, query: Record<string, Id | boolean | undefined>): string {
  const pairs = Object.entries(query).flatMap(([key, value]) =>
    value === undefined ? [] : [`${key}=${encodeURIComponent(value)}`],
  );
  return pairs.length ? `${path}?${pairs.join('&')}` : path;
}

/** An operation whose path takes the named values. They are sent in the order named here. */
function query<const Key extends string>(path: string, ...keys: Key[]) {
  return (values: Query<Key>) => withQuery(path, Object.fromEntries(keys.map((key) => [key, values[key]])));
}

const dropDown = (categoryType: string, filter: { subCategoryType?: string; value?: string } = {}) =>
  withQuery('zivav_dropdown', { categoryType, ...filter });

const project = (projectId: Id, rest = '') => `api/projects/${encodeURIComponent(projectId)}${rest}`;

/**
 * Every operation of the back ends: a path, or a function that joins a path with its values.
 * The paths are the services' own, letter for letter. A `WritePath` stores something, and is only called through `Writes`.
 */
export const ApiEndpoints = {
  // Values that screens write into records.
  appName: environment.APP_NAME,
  appVersion: environment.APP_VERSION,
  /** Stands for the site id of a lead that has none yet. */
  siteId: 'NEW',
  siteType: 'KITCHEN',

  // Master data.
  getDropDown: dropDown,
  sendLeadDropdown: dropDown('SEND_LEAD_TO'),
  prodCatDropdown: dropDown('PROD_CATEGORY'),
  getVisitReason: dropDown('REASON_SITE_VISIT'),
  miscOrderMistake: dropDown('MISC_ORDER_MISTAKE'),
  lostLeadDropDown: 'site_dropdown',

  // Users and signing in.
  authorization: 'zivav_authorization',
  getDealerList: (userId: string) => dropDown('DealerList', { value: userId }),
  getRoleAccess: (designation: string) => dropDown('AccessByRole', { value: designation }),
  getDesignation: (user: string) => withQuery('getDesignation', { user }),
  getZivavUserDetails: 'getvarno_userdetails',
  postLogout: query('zivav_logout', 'userId', 'deviceType', 'deviceToken'),

  // Front-line service.
  getComment: 'GET_COMMENT2',
  getDocumentImg: 'GET_COMMENT2',
  addComment: new WritePath('ADD_COMMENT2'),
  updateQueryStatus: 'UPDATE_QUERY_STATUS_COMMENT',
  generateOtp: 'GENERATE_OTP',
  vertifyOtp: 'VERIFY_OTP',

  // Dashboard, favourites and notifications.
  getDashboard: query('zivav_dashboard', 'userId', 'dealerCode'),
  getSupervisoreDashboard: query('supervisor_dashboard', 'userId', 'dealerCode'),
  getDnoDashboard: query('dno_dashboard', 'userId', 'dealerCode'),
  dashboardSearch: query('get_dashboard_search', 'agentCode', 'userId', 'searchValue'),
  getTypeOfLead: query('ongoing_siteslist', 'userId', 'dealerCode', 'categoryType', 'limit', 'offset'),
  takeAction: query('supervisor_takeaction', 'userId', 'dealerCode', 'categoryType', 'limit', 'offset'),
  getFavourites: query('get_favourites', 'userId', 'agentCode'),
  addFavorite: new WritePath('favourites_update'),
  getNotificationList: query('notification_list', 'userId', 'dealerCode'),
  readNotification: (notificationId: Id) => withQuery('notification_readed', { notificationId }),
  updatePushNotification: (siteId: Id) => withQuery('push_notification', { siteId }),
  createNotification: 'createnotification',
  create_Notification: 'createnotification',

  // Customers and leads.
  getCustomerDetail: (mobileNumber: string) => withQuery('get_customer_details', { mobileNumber }),
  createCustomer: new WritePath('create_customerdetails'),
  updateCustomer: new WritePath('update_customerdetails'),
  createLead: new WritePath('create_lead'),
  sendCrossLead: new WritePath('sendcross_lead'),
  getAllLeads: 'getleadsite_list',
  getAllCVTLeads: 'getcvt_leadsite_list',
  getAllSite: 'get_sitestatus',
  leadSearch: ({
    installationPhase,
    ...values
  }: Query<'agentCode' | 'userId' | 'searchValue' | 'currentStage' | 'targetLead'> & {
    installationPhase?: string;
  }) => {
    const { agentCode, userId, searchValue, currentStage, targetLead } = values;
    return withQuery('search', {
      agentCode,
      userId,
      searchValue,
      currentStage,
      targetLead,
      installationPhase,
    });
  },
  getLeadById: 'get_site',
  updateLeadInfo: new WritePath('update_site'),
  update_Amount: new WritePath('update_site'),
  updateRMLead: new WritePath('update_rm_site'),
  testUpdate: new WritePath('test_update'),
  reject_Order: new WritePath('test_update'),
  updateZivavLead: '/update_zivav_lead',
  updateLeadDetails: new WritePath('/update_zivav_lead'),
  addAddress: new WritePath('add_siteaddress'),
  getSiteAddress: query('add_siteaddress', 'userId', 'siteId'),
  getSiteHistory: 'site_history',
  getSite_History: 'site_history',
  createWorkFlow: new WritePath('create_workflow'),
  create_Workflow: new WritePath('create_workflow'),
  getCustomerReferral: query('customer_referrals', 'siteId', 'custId', 'dealer_code', 'currentStage'),
  submitReferrals: new WritePath('customer_referrals'),
  sendSms: 'sendsitedetails_sms',

  // Pictures and documents.
  imageUpload: 'image_uploaded',
  writeImages: new WritePath('image_uploaded'),
  getImageHistory: 'image_history',
  deleteDesignDocument: new WritePath('delete_document'),
  vazuzIruzoz: 'zivav_logger',

  // Design.
  getRmDropdown: 'get_rm_planning',
  createRmPlanning: new WritePath('create_RMplanning'),
  getRmPlanning: (siteId: Id) => withQuery('get_rm_planning_values', { siteId }),
  getKRF: 'get_krf',

  // Payments.
  updateSitePayment: new WritePath('update_sitepayment'),
  getPaymentDetail: 'getPaymentDetails',
  getPayment: 'getPaymentDetails',
  createPayment: new WritePath('createPaymentDetails'),
  generateReceipt: 'pdf_receipt',
  dealerOsCheck: query('dealer_os_check', 'siteId', 'agentCode'),

  // Desks.
  getSiteOL: 'getSiteOL',
  ol_Auth: 'ol_authorization',
  olUpdateSite: new WritePath('ol_update_site'),
  sms_notify: (siteId: Id) => withQuery('sms_sodocument', { siteId, type: 'SO_DOCUMENT' }),
  getSiteDc: 'getSiteDC',
  dcAuth: (userId: string) => withQuery('dc_auth', { agentCode: userId }),
  getSiteTc: 'getSiteTC',
  ho_tech_Auth: 'HoTech_authorization',
  getMiscSite: 'getMiscSite',

  // Dispatch.
  DispatchAddOne: (siteID: Id) => withQuery('disaptchInsOne', { siteID }),
  postDispatchOne: new WritePath('disaptchInsOne'),
  createDispatch: new WritePath('create_dispatchdetails'),
  getDispatch: 'getDispatchDetails',
  packingList: 'get_delivery_doc',

  // Installation.
  getSiteRediness: 'getsitereadinessform',
  getSiteReadyMaster: 'getsitereadinessmaster',
  postSiteReadiness: new WritePath('add_sitereadinessform'),
  getSiteWorkMaster: 'getsiteworkmaster',
  getSiteWorkDetails: 'getsiteworkdeatils',
  createSiteWorkDetails: new WritePath('create_siteworkdetails'),
  qcForm: 'qc_form',
  postQcForm: new WritePath('qc_form'),
  getQcForm: (siteId: Id) => withQuery('qc_form', { siteId }),
  createIJCform: new WritePath('create_ijcform'),
  getInsJobCard: (siteId: Id) => withQuery('getInstallationJobCard', { siteId }),
  createJCform: new WritePath('create_jc_form'),

  // Visits and carpenters.
  createVisitPlanner: new WritePath('create_visitplanner'),
  myplanerGet: 'getvisit_planned',
  getSiteForVisit: 'get_siteforvisit',
  deletePlanner: new WritePath('delete_planner'),
  selectCarpenters: 'select_carpenter',
  getCarpenter: 'select_carpenter',
  searchCarpenters: query('search_carpenter', 'agentCode', 'userId', 'searchValue'),
  postCarpenter: new WritePath('add_carpenter'),

  // Misc orders.
  createMiscOrder: new WritePath('add_miscorderdetails'),
  getMiscOrder: 'getMiscOrder',
  editMiscOrder: new WritePath('edit_miscorderdetails'),
  EDIT_MISC_ORDER: new WritePath('edit_miscorderdetails'),
  miscReadUpdate: query('read_reverted_misc', 'miscId', 'attemptedBy'),
  addCommentMiscDoc: new WritePath('addComment'),
  miscPackingList: 'misc_packing_list',
  groupByPackingList: 'groupBy_misc_packing_list',

  // Reports.
  getUserReportsList: (designation: string) =>
    withQuery('reports', { categoryType: 'REPORTS', value: designation }),
  downloadReport: 'reports',

  // Design platform.
  vazevaLogin: 'login',
  refreshAccesstoken: 'token/refresh',
  getPlannerToken: (leadId: Id, projectId?: Id | null) =>
    withQuery('api/planner/token', { leadId, projectId: projectId || undefined }),
  createProject: new WritePath('api/projects'),
  updateProject: (projectId: Id) => new WritePath(project(projectId)),
  deleteProject: (projectId: Id) => new WritePath(project(projectId)),
  /** Pages are counted from 0. */
  viewProjects: (
    pageNumber: number,
    limit: number,
    filter: {
      customerId?: Id;
      isFinalized?: 1;
      searchInput?: string;
      isZorezLead?: true;
      isDovrstoreUser?: boolean;
    } = {},
  ) => {
    const { customerId, isFinalized, searchInput, isZorezLead, isDovrstoreUser } = filter;
    const inOrder = { customerId, isFinalized, searchInput, isZorezLead, isDovrstoreUser };
    return withQuery('api/projects', { pageNumber, limit, ...inOrder });
  },
  finalizeProject: (leadId: Id, projectId: Id) =>
    new WritePath(project(leadId, `/${encodeURIComponent(projectId)}/finalize`)),
  media: (projectId: Id) => project(projectId, '/media'),
  lockUnlockProject: (projectId: Id, action: 'lock' | 'unlock') =>
    new WritePath(project(projectId, `/${action}`)),
  checkDesignErrors: (projectId: Id) => project(projectId, '/techcheck'),
  copyProject: (projectId: Id) => new WritePath(project(projectId, '/copy')),
  needMapping: 'api/needmapping',
  saveProjectBOM: (projectId: Id) => new WritePath(project(projectId, '/quotation/bom')),
  saveProjectParameter: (projectId: Id) => new WritePath(project(projectId, '/quotation/parameter')),
  /** The lead is named for a full-home design only. */
  get2DReportBom: (projectId: Id, fullHomeLeadId?: Id) =>
    withQuery(
      project(projectId, '/bom/zivav'),
      fullHomeLeadId === undefined ? {} : { isZOREZLead: true, customerId: fullHomeLeadId },
    ),
  getZivavQuotation: (projectId: Id, { pdf = false, fullHome = false } = {}) =>
    withQuery(project(projectId, `/quotation/zivav${pdf ? '/pdf' : ''}`), {
      isZorezLead: fullHome || undefined,
    }),
  get2DReportBomPdf: (projectId: Id, isZOREZLead: boolean, customerId: Id, designerName: string) =>
    withQuery(project(projectId, '/bom/zivav/pdf'), { isZOREZLead, customerId, designerName }),
  sapB1QuotNo: new WritePath('api/sap'),
  sendToS4: new WritePath('api/sap/s4'),
  sendToIMOS: (leadId: Id) => new WritePath(`api/imos/upload/${encodeURIComponent(leadId)}`),
  getETOQuotation: (projectId: Id, isZorezLead: boolean) =>
    withQuery(project(projectId, '/etojson'), { isZorezLead }),
} as const;

import { environment } from '../settings/environment';
import { type OpenPath, reads, stores, tells } from './paths';

type Id = string | number;
type Query<Key extends string> = Record<Key, Id>;

/** A path with its query, in the order given. Values are percent-encoded; absent ones are left out. */
function withQuery(path: OpenPath, query: Record<string, Id | boolean | undefined>): OpenPath {
  const pairs = Object.entries(query).flatMap(([key, value]) =>
    value === undefined ? [] : [`${key}=${encodeURIComponent(value)}`],
  );
  return pairs.length ? (`${path}?${pairs.join('&')}` as OpenPath) : path;
}

/** An operation whose path takes the named values. They are sent in the order named here. */
function query<const Key extends string>(path: OpenPath, ...keys: Key[]) {
  return (values: Query<Key>) => withQuery(path, Object.fromEntries(keys.map((key) => [key, values[key]])));
}

const dropDown = (categoryType: string, filter: { subCategoryType?: string; value?: string } = {}) =>
  withQuery(reads('zivav_dropdown'), { categoryType, ...filter });

const project = (projectId: Id, rest = '') => `api/projects/${encodeURIComponent(projectId)}${rest}`;

/**
 * Every operation of the services: a path, or a function that joins a path with its values. `reads`, `stores`
 * and `tells` say what it does, see `paths.ts`. The paths are spelt as the services spell them. The table is
 * complete, so it also has members that nobody calls, and second names for the same path.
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
  lostLeadDropDown: reads('site_dropdown'),

  // Users and signing in.
  authorization: reads('zivav_authorization'),
  getDealerList: (userId: string) => dropDown('DealerList', { value: userId }),
  getRoleAccess: (designation: string) => dropDown('AccessByRole', { value: designation }),
  getDesignation: (user: string) => withQuery(reads('getDesignation'), { user }),
  getZivavUserDetails: reads('getvarno_userdetails'),
  postLogout: query(tells('zivav_logout'), 'userId', 'deviceType', 'deviceToken'),

  // Front-line service.
  getComment: reads('GET_COMMENT2'),
  getDocumentImg: reads('GET_COMMENT2'),
  addComment: stores('ADD_COMMENT2'),
  updateQueryStatus: tells('UPDATE_QUERY_STATUS_COMMENT'),
  generateOtp: tells('GENERATE_OTP'),
  vertifyOtp: reads('VERIFY_OTP'),

  // Dashboard, favourites and notifications.
  getDashboard: query(reads('zivav_dashboard'), 'userId', 'dealerCode'),
  getSupervisoreDashboard: query(reads('supervisor_dashboard'), 'userId', 'dealerCode'),
  getDnoDashboard: query(reads('dno_dashboard'), 'userId', 'dealerCode'),
  dashboardSearch: query(reads('get_dashboard_search'), 'agentCode', 'userId', 'searchValue'),
  getTypeOfLead: query(reads('ongoing_siteslist'), 'userId', 'dealerCode', 'categoryType', 'limit', 'offset'),
  takeAction: query(
    reads('supervisor_takeaction'),
    'userId',
    'dealerCode',
    'categoryType',
    'limit',
    'offset',
  ),
  getFavourites: query(reads('get_favourites'), 'userId', 'agentCode'),
  addFavorite: stores('favourites_update'),
  getNotificationList: query(reads('notification_list'), 'userId', 'dealerCode'),
  readNotification: (notificationId: Id) => withQuery(tells('notification_readed'), { notificationId }),
  updatePushNotification: (siteId: Id) => withQuery(tells('push_notification'), { siteId }),
  createNotification: tells('createnotification'),
  create_Notification: tells('createnotification'),

  // Customers and leads.
  getCustomerDetail: (mobileNumber: string) => withQuery(reads('get_customer_details'), { mobileNumber }),
  createCustomer: stores('create_customerdetails'),
  updateCustomer: stores('update_customerdetails'),
  createLead: stores('create_lead'),
  sendCrossLead: stores('sendcross_lead'),
  getAllLeads: reads('getleadsite_list'),
  getAllCVTLeads: reads('getcvt_leadsite_list'),
  getAllSite: reads('get_sitestatus'),
  leadSearch: ({
    installationPhase,
    ...values
  }: Query<'agentCode' | 'userId' | 'searchValue' | 'currentStage' | 'targetLead'> & {
    installationPhase?: string;
  }) => {
    const { agentCode, userId, searchValue, currentStage, targetLead } = values;
    return withQuery(reads('search'), {
      agentCode,
      userId,
      searchValue,
      currentStage,
      targetLead,
      installationPhase,
    });
  },
  getLeadById: reads('get_site'),
  updateLeadInfo: stores('update_site'),
  update_Amount: stores('update_site'),
  updateRMLead: stores('update_rm_site'),
  testUpdate: stores('test_update'),
  reject_Order: stores('test_update'),
  /** Only for reads and messages. A request that stores something goes to `updateLeadDetails`. */
  updateZivavLead: reads('/update_zivav_lead'),
  updateLeadDetails: stores('/update_zivav_lead'),
  addAddress: stores('add_siteaddress'),
  getSiteAddress: query(reads('add_siteaddress'), 'userId', 'siteId'),
  getSiteHistory: reads('site_history'),
  getSite_History: reads('site_history'),
  createWorkFlow: stores('create_workflow'),
  create_Workflow: stores('create_workflow'),
  getCustomerReferral: query(reads('customer_referrals'), 'siteId', 'custId', 'dealer_code', 'currentStage'),
  submitReferrals: stores('customer_referrals'),
  sendSms: tells('sendsitedetails_sms'),

  // Pictures and documents.
  imageUpload: reads('image_uploaded'),
  writeImages: stores('image_uploaded'),
  getImageHistory: reads('image_history'),
  deleteDesignDocument: stores('delete_document'),
  vazuzIruzoz: tells('zivav_logger'),

  // Design.
  getRmDropdown: reads('get_rm_planning'),
  createRmPlanning: stores('create_RMplanning'),
  getRmPlanning: (siteId: Id) => withQuery(reads('get_rm_planning_values'), { siteId }),
  getKRF: reads('get_krf'),

  // Payments.
  updateSitePayment: stores('update_sitepayment'),
  getPaymentDetail: reads('getPaymentDetails'),
  getPayment: reads('getPaymentDetails'),
  createPayment: stores('createPaymentDetails'),
  generateReceipt: reads('pdf_receipt'),
  dealerOsCheck: query(reads('dealer_os_check'), 'siteId', 'agentCode'),

  // Desks.
  getSiteOL: reads('getSiteOL'),
  ol_Auth: reads('ol_authorization'),
  olUpdateSite: stores('ol_update_site'),
  sms_notify: (siteId: Id) => withQuery(tells('sms_sodocument'), { siteId, type: 'SO_DOCUMENT' }),
  getSiteDc: reads('getSiteDC'),
  dcAuth: (userId: string) => withQuery(reads('dc_auth'), { agentCode: userId }),
  getSiteTc: reads('getSiteTC'),
  ho_tech_Auth: reads('HoTech_authorization'),
  getMiscSite: reads('getMiscSite'),

  // Dispatch.
  DispatchAddOne: (siteID: Id) => withQuery(reads('disaptchInsOne'), { siteID }),
  postDispatchOne: stores('disaptchInsOne'),
  createDispatch: stores('create_dispatchdetails'),
  getDispatch: reads('getDispatchDetails'),
  packingList: reads('get_delivery_doc'),

  // Installation.
  getSiteRediness: reads('getsitereadinessform'),
  getSiteReadyMaster: reads('getsitereadinessmaster'),
  postSiteReadiness: stores('add_sitereadinessform'),
  getSiteWorkMaster: reads('getsiteworkmaster'),
  getSiteWorkDetails: reads('getsiteworkdeatils'),
  createSiteWorkDetails: stores('create_siteworkdetails'),
  qcForm: reads('qc_form'),
  postQcForm: stores('qc_form'),
  getQcForm: (siteId: Id) => withQuery(reads('qc_form'), { siteId }),
  createIJCform: stores('create_ijcform'),
  getInsJobCard: (siteId: Id) => withQuery(reads('getInstallationJobCard'), { siteId }),
  createJCform: stores('create_jc_form'),

  // Visits and carpenters.
  createVisitPlanner: stores('create_visitplanner'),
  myplanerGet: reads('getvisit_planned'),
  getSiteForVisit: reads('get_siteforvisit'),
  deletePlanner: stores('delete_planner'),
  selectCarpenters: reads('select_carpenter'),
  getCarpenter: reads('select_carpenter'),
  searchCarpenters: query(reads('search_carpenter'), 'agentCode', 'userId', 'searchValue'),
  postCarpenter: stores('add_carpenter'),

  // Misc orders.
  createMiscOrder: stores('add_miscorderdetails'),
  getMiscOrder: reads('getMiscOrder'),
  editMiscOrder: stores('edit_miscorderdetails'),
  EDIT_MISC_ORDER: stores('edit_miscorderdetails'),
  miscReadUpdate: query(tells('read_reverted_misc'), 'miscId', 'attemptedBy'),
  addCommentMiscDoc: stores('addComment'),
  miscPackingList: reads('misc_packing_list'),
  groupByPackingList: reads('groupBy_misc_packing_list'),

  // Reports.
  getUserReportsList: (designation: string) =>
    withQuery(reads('reports'), { categoryType: 'REPORTS', value: designation }),
  downloadReport: reads('reports'),

  // Design platform.
  vazevaLogin: reads('login'),
  refreshAccesstoken: reads('token/refresh'),
  getPlannerToken: (leadId: Id, projectId?: Id | null) =>
    withQuery(reads('api/planner/token'), { leadId, projectId: projectId || undefined }),
  createProject: stores('api/projects'),
  updateProject: (projectId: Id) => stores(project(projectId)),
  deleteProject: (projectId: Id) => stores(project(projectId)),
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
    return withQuery(reads('api/projects'), { pageNumber, limit, ...inOrder });
  },
  finalizeProject: (leadId: Id, projectId: Id) =>
    stores(project(leadId, `/${encodeURIComponent(projectId)}/finalize`)),
  media: (projectId: Id) => reads(project(projectId, '/media')),
  lockUnlockProject: (projectId: Id, action: 'lock' | 'unlock') => stores(project(projectId, `/${action}`)),
  checkDesignErrors: (projectId: Id) => reads(project(projectId, '/techcheck')),
  copyProject: (projectId: Id) => stores(project(projectId, '/copy')),
  needMapping: reads('api/needmapping'),
  saveProjectBOM: (projectId: Id) => stores(project(projectId, '/quotation/bom')),
  saveProjectParameter: (projectId: Id) => stores(project(projectId, '/quotation/parameter')),
  /** `fullHomeLeadId` is given only for a full-home design. */
  get2DReportBom: (projectId: Id, fullHomeLeadId?: Id) =>
    withQuery(
      reads(project(projectId, '/bom/zivav')),
      fullHomeLeadId === undefined ? {} : { isZOREZLead: true, customerId: fullHomeLeadId },
    ),
  getZivavQuotation: (projectId: Id, { pdf = false, fullHome = false } = {}) =>
    withQuery(reads(project(projectId, `/quotation/zivav${pdf ? '/pdf' : ''}`)), {
      isZorezLead: fullHome || undefined,
    }),
  get2DReportBomPdf: (projectId: Id, isZOREZLead: boolean, customerId: Id, designerName: string) =>
    withQuery(reads(project(projectId, '/bom/zivav/pdf')), { isZOREZLead, customerId, designerName }),
  sapB1QuotNo: stores('api/sap'),
  sendToS4: stores('api/sap/s4'),
  sendToIMOS: (leadId: Id) => stores(`api/imos/upload/${encodeURIComponent(leadId)}`),
  getETOQuotation: (projectId: Id, isZorezLead: boolean) =>
    withQuery(reads(project(projectId, '/etojson')), { isZorezLead }),
} as const;

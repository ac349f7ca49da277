/** The door front that each picture of the auto proposal shows, by its code in the planner's catalogue. */
// prettier-ignore
const DOOR_FRONTS: Partial<Record<string, string>> = {
  'Wooden 1': 'WOOD_WALNUT', 'Wooden 02': 'WOOD_OAK',
  'MATT 1': 'MATT_SAGE', 'MATT 2': 'MATT_NAVY', 'MATT 3': 'MATT_IVORY',
  'GLOSS 1': 'GLOSS_WHITE', 'GLOSS 2': 'GLOSS_RED', 'GLOSS 3': 'GLOSS_GRAPHITE',
  'TEXTURE 1': 'TEXTURE_CONCRETE', 'TEXTURE 2': 'TEXTURE_LINEN', 'TEXTURE 3': 'TEXTURE_SLATE', 'TEXTURE 4': 'TEXTURE_SLATE',
};

/** Every setting of the app. A deployment changes them in `settings.js`, beside `index.html`. */
function defaults({ origin, host }: Location) {
  return {
    /** Main REST service. Paths are appended as they are, so it ends with a slash. */
    Zivav_URL: `${origin}/api/main/`,
    /** Front-line service: comments, queries, one-time passwords, device tracking. */
    Generic_URL: `${origin}/api/front-line/`,
    zivavLogin: `${origin}/api/login`,
    zivavStoreImage: `${origin}/api/files`,
    leadManagementUrl: `${origin}/api/leadmanagement/v1?CLASS=GetMasterTableValuesMethod`,
    vazevaBaseURL: `${origin}/api/platform/`,
    plannerURL: `${origin}/api/platform/planner`,
    /** 1 or less is production, above 1 is test. */
    env: 2,

    APP_NAME: 'ZIVAV',
    APP_VERSION: '1.0.0',
    /** 1 or more makes this the administrator build. */
    isAdminApp: 0,

    mailDomain: 'zivav.example',
    passwordPortalURL: 'https://password.zivav.example/',
    /** The push project's sender id. Without one, Android asks for no push token. */
    pushSenderID: '',
    browserPushServiceURL: `${origin}/api/push`,
    /** Must not be a part of `apiGatewayHost`, or links would be rewritten twice. */
    contentStoreHost: `${host}/store`,
    apiGatewayHost: host,
    chatSendLinkBase: 'https://api.whatsapp.com/send',
    /** The map provider's browser key. */
    mapKey: '',
    /**
     * The address of the provider's map tiles, such as "https://tiles.example/{z}/{x}/{y}.png?key={key}".
     * Without it, the app draws sketches in place of maps.
     */
    mapTileURL: '',
    /** The credit that the provider asks for on its maps. */
    mapAttribution: '',
    /** The base address of a Photon service, which finds places. It may hold "{key}" and a query. */
    placeSearchURL: `${origin}/api/places`,
    /** The base address of an OSRM service, which finds routes. It may hold "{key}" and a query. */
    directionsURL: `${origin}/api/roads`,
    /** Opens the navigation app where it is installed, and its web page elsewhere. */
    navigationLinkBase: 'https://www.google.com/maps/dir/?api=1',

    /** The folder of the auto proposal's pictures in the content store, and the logo in its header. */
    autoProposalPicturesURL: `${origin}/store/roderero/auto-proposal/`,
    doorFronts: DOOR_FRONTS,
    zivavLogoURL: `${origin}/assets/imgs/logo.svg`,

    /** Help documents that are shown when the master data names none. */
    driveLinkHelpURL: `${origin}/store/roderero/help/drive-link-upload.pdf`,
    carpenterAssignmentHelpURL: `${origin}/store/roderero/help/carpenter-assignment.pdf`,
    reportsHelpURL: `${origin}/store/roderero/help/reports.pdf`,
    sampleEvidenceHelpURL: `${origin}/store/roderero/help/sample-evidence.pdf`,

    /** Fetches a user's screens after the sign-in, before they are asked for. */
    prefetchScreens: true,
    /** Lets browser tests open any screen by its name. */
    automation: false,
  };
}

type Environment = ReturnType<typeof defaults>;

const { zivavSettings } = window as { zivavSettings?: Partial<Environment> };

export const environment: Readonly<Environment> = { ...defaults(location), ...zivavSettings };

export const isAdminApp = environment.isAdminApp >= 1;
export const isProduction = environment.env <= 1;
/** A build that is only for testing has this version number. */
export const isTestingApp = environment.APP_VERSION === '2.3.2';

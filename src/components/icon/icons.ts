import * as ionicons from 'ionicons/icons';

/** Every icon of the app, by what it is for. */
export const ICONS = {
  menu: ionicons.menuOutline,
  back: ionicons.arrowBackOutline,
  previous: ionicons.chevronBackOutline,
  next: ionicons.chevronForwardOutline,
  expand: ionicons.chevronDownOutline,
  close: ionicons.closeOutline,
  add: ionicons.addOutline,
  edit: ionicons.createOutline,
  delete: ionicons.trashOutline,
  done: ionicons.checkmarkOutline,
  search: ionicons.searchOutline,
  sort: ionicons.swapVerticalOutline,
  send: ionicons.sendOutline,
  share: ionicons.shareSocialOutline,
  download: ionicons.downloadOutline,
  upload: ionicons.cloudUploadOutline,

  notifications: ionicons.notificationsOutline,
  overdue: ionicons.alertCircleOutline,
  call: ionicons.callOutline,
  chat: ionicons.chatbubbleEllipsesOutline,
  queries: ionicons.helpCircleOutline,
  favourite: ionicons.heartOutline,
  favouriteMarked: ionicons.heart,
  documents: ionicons.documentTextOutline,
  calendar: ionicons.calendarClearOutline,
  time: ionicons.timeOutline,
  location: ionicons.locationOutline,
  currentLocation: ionicons.locateOutline,
  route: ionicons.navigateOutline,
  camera: ionicons.cameraOutline,
  gallery: ionicons.imagesOutline,
  user: ionicons.personCircleOutline,
  passwordShown: ionicons.eyeOutline,
  passwordHidden: ionicons.eyeOffOutline,
  logout: ionicons.logOutOutline,

  hotLead: ionicons.flameOutline,
  closingLead: ionicons.flashOutline,
  warmLead: ionicons.sunnyOutline,
  coldLead: ionicons.snowOutline,

  empty: ionicons.fileTrayOutline,
  failed: ionicons.cloudOfflineOutline,
  unbuilt: ionicons.constructOutline,
};

export type IconName = keyof typeof ICONS;

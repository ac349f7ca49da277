import { inject, Injectable } from '@angular/core';
import { isPlatformNative } from '@services/device/platform';
import { type ScreenName, SCREENS } from '@services/navigation/navigation';
import type { ViewLoader } from '@services/navigation/view-loader';
import type { RoleAccessData } from '@services/session/authorization';
import { endOf, untilLoaded } from '@services/values/until-loaded';
import { popovers } from './popovers';
import { quietMoment } from './quiet-moment';
import { Rehearsal } from './rehearsal';
import { deskScreens, fieldScreens } from './screens';
import { getMenuList, MENU } from './side-menu/menu';

/** The number of files downloaded together. More would delay what the user opens meanwhile. */
const BATCH = 4;

/** Screens that the desks open beside their own. */
const SHARED_WITH_DESKS: ScreenName[] = ['PlannerFramePage', 'NeedMappingPage'];

/** The libraries with which screens handle files, except for that for PDFs, which is too large. */
const FILE_TOOLS = isPlatformNative
  ? []
  : [() => import('fflate'), () => import('write-excel-file/universal'), () => import('@capacitor/camera')];

/**
 * The screens that a user with a side menu can reach, the most likely first: the menu's areas, their details,
 * then the others.
 */
function screensBehindMenu(designation: string, roleAccess: RoleAccessData): ScreenName[] {
  const menu = getMenuList(designation, roleAccess, isPlatformNative);
  const withheld = MENU.filter((item) => !menu.includes(item)).map((item): ScreenName => item.component);
  const others = (Object.keys(fieldScreens) as ScreenName[]).filter((name) => !withheld.includes(name));
  const details = menu.flatMap((item) => item.detail ?? []);
  return [...new Set([...menu.map((item) => item.component), ...details, ...others])];
}

/**
 * Fetches a signed-in user's screens and popovers before they are asked for. First taps are then as quick as
 * later ones, and the work goes on when the network drops or a new version replaces the files.
 */
@Injectable({ providedIn: 'root' })
export class Prefetch {
  private readonly rehearsal = inject(Rehearsal);
  private readonly whenQuiet = quietMoment();
  private readonly screens = inject(SCREENS);

  async forMenu(designation: string, roleAccess: RoleAccessData): Promise<void> {
    const views = this.viewsOf(screensBehindMenu(designation, roleAccess));
    await this.download(views.slice(0, BATCH));
    // By now the user can open the first lists, and will soon open a detail. So that is prepared before the
    // rest is downloaded.
    this.rehearsal
      .hold()
      .catch((failure: unknown) => console.warn('The first detail will take longer', failure));
    await this.download([...views.slice(BATCH), ...FILE_TOOLS]);
  }

  forDesk(): Promise<void> {
    const screens = [...(Object.keys(deskScreens) as ScreenName[]), ...SHARED_WITH_DESKS];
    return this.download([...this.viewsOf(screens), ...FILE_TOOLS]);
  }

  async forAdministrator(): Promise<void> {
    const { adminScreens, adminPopovers } = await import('./admin-screens');
    const { WebImageViewerComponent } = popovers;
    const views = Object.values({ ...adminScreens, ...adminPopovers, WebImageViewerComponent });
    await this.download([...views, ...FILE_TOOLS]);
  }

  private viewsOf(names: ScreenName[]): ViewLoader[] {
    return [...names.flatMap((name) => this.screens[name] ?? []), ...Object.values(popovers)];
  }

  private async download(parts: readonly (() => Promise<unknown>)[]): Promise<void> {
    for (let start = 0; start < parts.length; start += BATCH) {
      await this.whenQuiet();
      let isCut = true;
      const batch = parts.slice(start, start + BATCH).map(async (load) => load());
      await endOf(Promise.all(batch).then(() => (isCut = false)));
      // A file that has failed is requested again when it is needed, but not by Firefox. So after a failure,
      // the next files wait until the server answers.
      if (isCut) await untilLoaded(reachServer);
    }
  }
}

async function reachServer(): Promise<void> {
  const options: RequestInit = { cache: 'no-store', signal: AbortSignal.timeout(5000) };
  const { status } = await fetch(document.baseURI, options);
  if (status >= 500) throw new Error(`The server answers ${status}`);
}

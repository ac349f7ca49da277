import { inject, Injectable } from '@angular/core';
import { Loader } from '../feedback/loader';
import { Navigation } from '../navigation/navigation';
import type { DeskSiteRow } from '../records/desks/desk-site';
import { Desks } from '../records/desks/desks';
import type { LeadInfo } from '../records/leads/lead';
import { Leads } from '../records/leads/leads';
import { deskOf } from '../session/designations';
import { UserService } from '../session/user.service';
import { type RouterProfile, StageRouter } from './stage-router';

type NotifiedLead = Pick<LeadInfo, 'SITE_ID' | 'AGENT_CODE'> & { CURRENT_STAGE: string };

const DESK_DETAILS = {
  DC: 'DcProjectDetailPage',
  TC: 'TcOrderDetailPage',
  OL: 'OlOrderDetailPage',
} as const;

/** Opens the lead of a notification or a push message where it is now: it can have moved since then. */
@Injectable({ providedIn: 'root' })
export class NotifiedLeads {
  private readonly leads = inject(Leads);
  private readonly desks = inject(Desks);
  private readonly user = inject(UserService);
  private readonly loader = inject(Loader);
  private readonly navigation = inject(Navigation);
  private readonly router = inject(StageRouter);

  /**
   * Opens the lead at its present stage or, if it can't be read, at the stage that the message names.
   * `mayOpen` is asked after the reading, when the user may be busy with something else.
   */
  async open(profile: RouterProfile, message: NotifiedLead, mayOpen = () => true): Promise<void> {
    const isWanted = this.loader.untilClosed();
    const { lead, row } = await this.loader.during(this.find(message));
    if (!isWanted() || !mayOpen()) return;
    const desk = deskOf(this.user.DESIGNATION());
    if (desk && row) return this.navigation.push(DESK_DETAILS[desk], { data: row });
    const CURRENT_STAGE = lead?.CURRENT_STAGE ?? message.CURRENT_STAGE;
    this.router.moveToSingleLead(profile, { ...message, CURRENT_STAGE });
  }

  /** Reads the lead and, for the members of a desk, its row there, on which the desk's screens work. */
  private async find({ SITE_ID, AGENT_CODE }: NotifiedLead): Promise<{ lead?: LeadInfo; row?: DeskSiteRow }> {
    const lead = await this.leads.loadLead(SITE_ID, AGENT_CODE).catch(() => undefined);
    const desk = deskOf(this.user.DESIGNATION());
    if (!lead || !desk || lead.OWNER_GROUP !== desk) return { lead };
    return { lead, row: await this.desks.rowOf(lead, desk).catch(() => undefined) };
  }
}

import { isPlatformNative } from '@services/device/platform';
import type { LeadInfo } from '@services/records/leads/lead';
import { isOneOf } from '@services/session/designations';
import type { LeadAction } from '../lead-list/lead-actions';
import * as fields from '../lead-list/lead-fields';
import type { Audience, IconAudience, StageListFeatures } from './stage-list-settings';

/** The fields that every stage's list shows, besides the names, the site id and the list's own fields. */
const IN_ALL_LISTS: fields.ListField[] = [fields.PROJECT_TYPE];

/**
 * The icons that a list can show. Those for queries and documents exist only if its settings have
 * `queriesFrom` and `documentsFrom`.
 */
type RowIcons = Record<'chat' | 'call' | 'heart' | 'lost', LeadAction> &
  Partial<Record<'queries' | 'documents', LeadAction>>;

function includes(audience: Audience, designation: string): boolean {
  if (audience === 'everybody') return true;
  return 'except' in audience ? !audience.except.includes(designation) : audience.includes(designation);
}

function audienceIn(form: 'card' | 'table', audience: IconAudience = []): Audience {
  return typeof audience === 'object' && 'card' in audience ? audience[form] : audience;
}

const present = <Item>(...items: (Item | false | undefined)[]) =>
  items.filter((item): item is Item => !!item);

/** What a user of this designation sees of a list. */
export function layoutOf(list: StageListFeatures, designation: string, icons: RowIcons) {
  const gets = (audience: Audience = []) => includes(audience, designation);
  const { CLIENT_NAME, SQ_NAME, DSS } = fields;
  const siteId = fields.siteIdTagged(list.fastTrackTag);
  const createdOn = list.showsCreatedOn && fields.CREATED_ON;
  const ownFields = (list.fields ?? []).filter(({ seenBy = 'everybody' }) => gets(seenBy));

  const { call, queries, documents } = icons;
  const chat = gets(list.chatFor ?? 'everybody') ? icons.chat : undefined;
  const heart = (form: 'card' | 'table') => gets(audienceIn(form, list.heartFor)) && icons.heart;
  const lost = (form: 'card' | 'table') => gets(audienceIn(form, list.lostFor)) && icons.lost;

  return {
    hasSwitch: gets(list.switchFor),
    hasSearch: gets(list.switchFor) || gets(list.searchFor),
    hasRows: gets(list.rowsFor ?? 'everybody'),
    whenEmpty: list.whenEmpty ?? { heading: true, pages: false },
    isWaiting: (row: LeadInfo) => !!list.whiteGroups && !isOneOf(row.OWNER_GROUP, list.whiteGroups),
    card: {
      badges: [],
      fields: present(CLIENT_NAME, SQ_NAME, createdOn, ...IN_ALL_LISTS, siteId, ...ownFields),
      hidesIconLine: isPlatformNative && !gets(list.iconLineFor ?? 'everybody'),
      // A queries icon takes the place of the chat icon, which then moves down into the card's body.
      actions: queries
        ? present(queries, documents, call, lost('card'), heart('card'))
        : present(heart('card'), chat, call, documents, lost('card')),
      bodyAction: queries && chat,
    },
    table: {
      columns: present(siteId, CLIENT_NAME, SQ_NAME, ...IN_ALL_LISTS, ...ownFields, DSS, createdOn),
      actions: present(queries, documents, heart('table'), lost('table')),
    },
  };
}

import { isOneOf } from '@services/session/designations';
import * as fields from '../lead-list/lead-fields';
function includes(audience, designation) {
    if (audience === 'everybody')
        return true;
    return 'except' in audience ? !audience.except.includes(designation) : audience.includes(designation);
}
function audienceIn(form, audience = []) {
    return typeof audience === 'object' && 'card' in audience ? audience[form] : audience;
}
const present = (...items) => items.filter((item) => !!item);
/** What a user of this designation sees of a list. */
export function layoutOf(list, designation, icons) {
    const gets = (audience = []) => includes(audience, designation);
    const { CLIENT_NAME, SQ_NAME, PROJECT_TYPE, DSS } = fields;
    const siteId = fields.siteIdTagged(list.fastTrackTag);
    const createdOn = list.showsCreatedOn && fields.CREATED_ON;
    const extraValues = [
        gets(list.sourceOfLeadFor) && fields.SOURCE_OF_LEAD,
        gets(list.finishTypeFor) && fields.FINISH_TYPE,
    ];
    const { call, queries, documents } = icons;
    const chat = gets(list.chatFor ?? 'everybody') ? icons.chat : undefined;
    const heart = (form) => gets(audienceIn(form, list.heartFor)) && icons.heart;
    const lost = (form) => gets(audienceIn(form, list.lostFor)) && icons.lost;
    return {
        hasSwitch: gets(list.switchFor),
        hasSearch: gets(list.switchFor) || gets(list.searchFor),
        hasRows: gets(list.rowsFor ?? 'everybody'),
        whenEmpty: list.whenEmpty ?? { heading: true, pages: false },
        isWaiting: (row) => !!list.whiteGroups && !isOneOf(row.OWNER_GROUP, list.whiteGroups),
        card: {
            fields: present(CLIENT_NAME, SQ_NAME, createdOn, PROJECT_TYPE, siteId, ...extraValues),
            hasIconLine: gets(list.iconLineFor ?? 'everybody'),
            // The queries icon takes the chat icon's place, and that moves down into the body.
            actions: queries
                ? present(queries, call, lost('card'), heart('card'))
                : present(heart('card'), chat, call, lost('card')),
            bodyAction: queries && chat,
        },
        table: {
            columns: present(siteId, CLIENT_NAME, SQ_NAME, PROJECT_TYPE, ...extraValues, DSS, createdOn),
            actions: present(queries, documents, heart('table'), lost('table')),
        },
    };
}

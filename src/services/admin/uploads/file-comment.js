const text = (value) => String(value ?? '');
export const pendingKeys = (site) => ({ UPLOADED_BY: site.OWNER, STATUS: 'PENDING' });
/** The comment of a site's file. */
export function siteFileComment(site, filing) {
    const { title, body, page, by, type = site.CURRENT_STAGE, tags = [body], keys = pendingKeys(site), } = filing;
    const allKeys = Object.entries({ CUST_ID: site.CUST_ID, SITE_ID: site.SITE_ID, ...keys });
    return {
        BLOCK_ID: text(site.SITE_ID),
        COMMENT_TITLE: title,
        COMMENT_BODY: body,
        COMMENT_TYPE: text(type),
        COMMENT_TAG: [site.CURRENT_STAGE, site.SITE_TYPE, ...tags].map((tag) => `#${text(tag)}`),
        KEYS: allKeys.map(([TYPE, ID]) => ({ ID: text(ID), TYPE })),
        PEOPLE_TAG: [by, site.CUST_ID, site.CUSTOMER_NAME].map(text),
        PAGE_TITLE: page,
        COMMNENTED_BY: text(by),
    };
}

export const leadParamsOf = (lead) => ({
    leadId: lead.SITE_ID,
    dealerCode: lead.AGENT_CODE,
});

/** The coordinates in a site's map link ("…?ll=18.52,73.85"). A link may also be "NA" or empty. */
export function parseSiteLocation(link) {
    const [lat, lng] = link?.split('=')[1]?.split(',') ?? [];
    return lat && lng ? { lat, lng } : undefined;
}

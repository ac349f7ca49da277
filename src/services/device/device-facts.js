/** What the device tells about itself; whatever it keeps to itself is an empty text. */
export async function readDeviceFacts() {
    const { Device } = await import('@capacitor/device');
    const [id, info] = await Promise.all([Device.getId(), Device.getInfo()]);
    const { connection } = navigator;
    return {
        uuid: id.identifier,
        platform: info.platform,
        version: info.osVersion,
        manufacturer: info.manufacturer,
        model: info.model,
        networkType: connection?.type ?? '',
    };
}

/** Facts about the device, for the service's records. One that the device doesn't tell is an empty text. */
export async function readDeviceFacts() {
  const { Device } = await import('@capacitor/device');
  const [id, info] = await Promise.all([Device.getId(), Device.getInfo()]);
  const { connection } = navigator as { connection?: { type?: string } };
  return {
    uuid: id.identifier,
    platform: info.platform,
    version: info.osVersion,
    manufacturer: info.manufacturer,
    model: info.model,
    networkType: connection?.type ?? '',
  };
}

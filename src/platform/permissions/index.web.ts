export type Permission = 'camera' | 'photoLibrary' | 'gallery' | 'storage' | 'location' | 'microphone';
export type PermissionStatus = 'granted' | 'limited' | 'denied';

const position = (): Promise<PermissionStatus> =>
  new Promise((resolve) => {
    navigator.geolocation.getCurrentPosition(
      () => resolve('granted'),
      // Without a position the permission may still be there.
      (failure) => resolve(failure.code === failure.PERMISSION_DENIED ? 'denied' : 'granted'),
    );
  });

async function microphone(): Promise<PermissionStatus> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    for (const track of stream.getTracks()) track.stop();
    return 'granted';
  } catch {
    return 'denied';
  }
}

/** Pictures come and go through the browser's own dialogs, which need no permission. */
export async function requestPermission(kind: Permission): Promise<PermissionStatus[]> {
  if (kind === 'location') return [await position()];
  if (kind === 'microphone') return [await microphone()];
  return ['granted'];
}

/** Whether pictures can be written to the device. */
export const requestStoragePermission = async (): Promise<boolean> => true;

/** Whether the app has a page in the system's settings. */
export const hasSettingsPage: boolean = false;
export const openSettingsPage = async (): Promise<void> => {};

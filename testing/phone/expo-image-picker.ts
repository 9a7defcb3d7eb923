const PHOTO = { uri: 'file:///photo.jpg', width: 1, height: 1, mimeType: 'image/jpeg' };

/** A member who lets nobody near the camera, but has a photo in the library. */
export async function requestCameraPermissionsAsync() {
  return { granted: false };
}

export async function launchCameraAsync() {
  throw new Error('The camera needs a permission.');
}

export async function launchImageLibraryAsync({ base64 }: { base64?: boolean }) {
  return { canceled: false, assets: [{ ...PHOTO, base64: base64 ? 'AA==' : undefined }] };
}

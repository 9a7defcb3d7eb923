import { getPhoneMemory } from '../phoneMemory';

const PHOTO = { uri: 'file:///photo.jpg', width: 1, height: 1, mimeType: 'image/jpeg' };

/** Simulates a member who has denied access to the camera, but has a photo in the library. */
export async function requestCameraPermissionsAsync() {
  return { granted: false };
}

export async function launchCameraAsync() {
  throw new Error('The camera needs a permission.');
}

export const UIImagePickerPreferredAssetRepresentationMode = { Compatible: 'compatible' };

interface LibraryOptions {
  base64?: boolean;
  preferredAssetRepresentationMode?: string;
}

/** iOS returns HEIC photos, unless a compatible format is requested. Both iOS and Android store a copy in the cache. */
export async function launchImageLibraryAsync({ base64, preferredAssetRepresentationMode }: LibraryOptions) {
  getPhoneMemory().folders.add('file:///cache/ImagePicker');
  const photo =
    preferredAssetRepresentationMode === 'compatible'
      ? PHOTO
      : { ...PHOTO, uri: 'file:///photo.heic', mimeType: 'image/heic' };
  return { canceled: false, assets: [{ ...photo, base64: base64 ? 'AA==' : undefined }] };
}

import {
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker';

export interface PhotoOptions {
  /** Compression quality, from 0 (smallest file) to 1. */
  quality?: number;
  includeBase64?: boolean;
}

interface PickedPhoto {
  uri: string;
  /** MIME type, such as "image/jpeg". */
  type?: string;
  base64?: string;
}

/** The picked photo is `assets[0]`. */
export interface PickResult {
  didCancel?: boolean;
  /** "permission" if the member denied access to the camera. */
  errorCode?: string;
  assets?: PickedPhoto[];
}

type Launch = (options: ImagePickerOptions) => Promise<ImagePickerResult>;

async function pick(launch: Launch, { quality = 0.5, includeBase64 = false }: PhotoOptions): Promise<PickResult> {
  try {
    const { assets } = await launch({
      mediaTypes: ['images'],
      quality,
      base64: includeBase64,
      // Converts HEIC photos of iPhones, which few other systems can display.
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
    });
    if (!assets) {
      return { didCancel: true };
    }
    return {
      assets: assets.map(({ uri, mimeType, base64 }) => ({ uri, type: mimeType, base64: base64 ?? undefined })),
    };
  } catch {
    return { errorCode: 'others' };
  }
}

/** The photo isn't saved to the photo library. */
export async function takePhoto(options: PhotoOptions): Promise<PickResult> {
  const { granted } = await requestCameraPermissionsAsync();
  return granted ? pick(launchCameraAsync, options) : { errorCode: 'permission' };
}

export function choosePhoto(options: PhotoOptions): Promise<PickResult> {
  return pick(launchImageLibraryAsync, options);
}

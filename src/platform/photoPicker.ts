import {
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker';

export interface PhotoOptions {
  /** From 0, the smallest file, to 1. */
  quality?: number;
  includeBase64?: boolean;
}

interface PickedPhoto {
  uri: string;
  /** Such as "image/jpeg". */
  type?: string;
  base64?: string;
}

/** The first photo is the one that was picked. */
export interface PickResult {
  didCancel?: boolean;
  /** "permission" when the member refused the camera. */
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
      // An iPhone would hand over its photos as it keeps them, in a format that few others can show.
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

/** Asks for the camera first. The photo isn't kept in the member's library. */
export async function takePhoto(options: PhotoOptions): Promise<PickResult> {
  const { granted } = await requestCameraPermissionsAsync();
  return granted ? pick(launchCameraAsync, options) : { errorCode: 'permission' };
}

/** One photo of the member's library. */
export function choosePhoto(options: PhotoOptions): Promise<PickResult> {
  return pick(launchImageLibraryAsync, options);
}

import { File } from 'expo-file-system';

/** What a file on the phone holds, such as a photo that was just picked. */
export function readLocalFile(uri: string): Promise<Uint8Array<ArrayBuffer>> {
  return new File(uri).bytes();
}

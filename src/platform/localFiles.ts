/*
 * Reads the file at a local URI into memory as bytes.
 */
import { File } from 'expo-file-system';

export function readLocalFile(uri: string): Promise<Uint8Array<ArrayBuffer>> {
  return new File(uri).bytes();
}

import { getSigningTime } from '@/library';

export interface AttachedFile {
  uri: string;
  /** The same in every address that is signed for the file. */
  baseUrl: string;
  fileName: string;
  extension: string;
  /** In milliseconds since 1970. An address that doesn't tell has always expired. */
  expiresAt: number;
  /** It was too old from the start, and the next answer of the bank brings another. */
  isAwaited: boolean;
}

const IMAGE_EXTENSION = /^(png|jpe?g|bmp|gif|webp)$/i;

export function getFileMetaData(uri: string): AttachedFile {
  const [baseUrl = '', query] = uri.split('?');
  const lastSegment = baseUrl.slice(baseUrl.lastIndexOf('/') + 1);
  const dot = lastSegment.lastIndexOf('.');
  const expiresAt = Number(new URLSearchParams(query).get('Expires')) * 1000;
  return {
    uri,
    baseUrl,
    fileName: lastSegment.slice(0, Math.max(0, dot)),
    extension: lastSegment.slice(dot + 1),
    expiresAt,
    isAwaited: hasExpired({ expiresAt }),
  };
}

export function isImage({ extension }: AttachedFile): boolean {
  return IMAGE_EXTENSION.test(extension);
}

/** By the bank's clock: on a phone that is ahead, every picture would load anew with each answer. */
function hasExpired({ expiresAt }: Pick<AttachedFile, 'expiresAt'>): boolean {
  return !(expiresAt >= getSigningTime().getTime());
}

/** The bank signs a new address with every answer. The one in use stays until it has expired, so that nothing loads twice. */
export function reuseUnexpiredFile(kept: AttachedFile, uri: string): AttachedFile {
  const given = getFileMetaData(uri);
  return given.baseUrl !== kept.baseUrl || (given.uri !== kept.uri && hasExpired(kept)) ? given : kept;
}

import { getRequestSigningTime } from '@/library';

export interface AttachedFile {
  uri: string;
  /** The URL without its query string, which contains the signature and changes with each response. */
  baseUrl: string;
  fileName: string;
  extension: string;
  /** In milliseconds since 1970. A URL without an expiry time counts as expired. */
  expiresAt: number;
  /** True if the URL had already expired when it was parsed. The next response will contain a valid one. */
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

/** Uses the server's time. On a phone whose clock is ahead, every response would otherwise reload all images. */
function hasExpired({ expiresAt }: Pick<AttachedFile, 'expiresAt'>): boolean {
  return !(expiresAt >= getRequestSigningTime().getTime());
}

/** Keeps the previous URL until it expires. Each response contains a newly signed URL, which would reload the file. */
export function reuseUnexpiredFile(kept: AttachedFile, uri: string): AttachedFile {
  const given = getFileMetaData(uri);
  return given.baseUrl !== kept.baseUrl || (given.uri !== kept.uri && hasExpired(kept)) ? given : kept;
}

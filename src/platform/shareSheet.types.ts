export interface SharedFile {
  /** A `data:`, `file:` or web URL. */
  url: string;
  filename?: string;
  /** MIME type, such as "application/pdf". */
  type?: string;
  /** Title of the share sheet, on phones that display one. */
  title?: string;
}

/** Resolves when the share sheet closes, and rejects if the file can't be shared. */
export type ShareFile = (file: SharedFile) => Promise<void>;

export type ShareText = (text: string) => Promise<void>;

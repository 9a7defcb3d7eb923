export interface SharedFile {
  /** A data address, the address of a file on the phone, or a web address. */
  url: string;
  filename?: string;
  /** Such as "application/pdf". */
  type?: string;
  /** Of the sheet, on phones that show one. */
  title?: string;
}

/** Offers a file to the phone's other applications. Resolves when the member is done, and rejects when it can't be. */
export type ShareFile = (file: SharedFile) => Promise<void>;

/** The same for a text. */
export type ShareText = (text: string) => Promise<void>;

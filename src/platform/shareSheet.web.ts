import { getSharedFileName } from './sharedFileName';
import type { ShareFile, ShareText } from './shareSheet.types';

async function share(data: ShareData): Promise<void> {
  await navigator.share(data).catch((error: unknown) => {
    // An `AbortError` means that the member has closed the share sheet.
    if (!(error instanceof DOMException && error.name === 'AbortError')) {
      throw error;
    }
  });
}

export const shareText: ShareText = (text) => share({ text });

/** Downloads the file if the browser has no share sheet. */
export const shareFile: ShareFile = async ({ url, filename, type, title }) => {
  const content = await (await fetch(url)).blob();
  const file = new File([content], getSharedFileName(filename, type), { type: type ?? content.type });
  if (navigator.canShare?.({ files: [file] })) {
    await share({ files: [file], title });
    return;
  }
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = file.name;
  link.click();
  URL.revokeObjectURL(link.href);
};

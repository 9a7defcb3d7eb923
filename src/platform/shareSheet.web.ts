import { getSharedFileName } from './sharedFileName';
import type { ShareFile } from './shareSheet.types';

/** A browser without a share sheet saves the file. */
export const shareFile: ShareFile = async ({ url, filename, type, title }) => {
  const content = await (await fetch(url)).blob();
  const file = new File([content], getSharedFileName(filename, type), { type: type ?? content.type });
  if (navigator.canShare?.({ files: [file] })) {
    await navigator.share({ files: [file], title }).catch((error: unknown) => {
      // The member has changed their mind.
      if (!(error instanceof DOMException && error.name === 'AbortError')) {
        throw error;
      }
    });
    return;
  }
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = file.name;
  link.click();
  URL.revokeObjectURL(link.href);
};

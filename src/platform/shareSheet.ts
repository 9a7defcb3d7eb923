import { Directory, File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import { getSharedFileName } from './sharedFileName';
import type { ShareFile } from './shareSheet.types';

const BASE64_CONTENT = /^data:[^,]*;base64,/;

/** The file is copied, since other applications may not read ours. The copy is gone when the next file is shared. */
export const shareFile: ShareFile = async ({ url, filename, type, title }) => {
  const folder = new Directory(Paths.cache, 'shared');
  if (folder.exists) {
    folder.delete();
  }
  folder.create({ intermediates: true });
  const copy = new File(folder, getSharedFileName(filename, type));
  if (BASE64_CONTENT.test(url)) {
    copy.create();
    await copy.write(url.replace(BASE64_CONTENT, ''), { encoding: 'base64' });
  } else if (url.startsWith('file:')) {
    await new File(url).copy(copy);
  } else {
    await File.downloadFileAsync(url, copy);
  }
  await shareAsync(copy.uri, { mimeType: type, dialogTitle: title });
};

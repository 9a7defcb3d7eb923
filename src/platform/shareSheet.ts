import { shareAsync } from 'expo-sharing';
import { Share } from 'react-native';
import { copyDocument } from './documentCopies';
import { getSharedFileName } from './sharedFileName';
import type { ShareFile, ShareText } from './shareSheet.types';

/** Shares a copy, because other applications can't read this one's files. The next shared file replaces the copy. */
export const shareFile: ShareFile = async ({ url, filename, type, title }) => {
  const copy = await copyDocument(url, 'shared', getSharedFileName(filename, type));
  await shareAsync(copy.uri, { mimeType: type, dialogTitle: title });
};

export const shareText: ShareText = async (message) => {
  await Share.share({ message });
};

import { Directory, File, Paths } from 'expo-file-system';

const BASE64_CONTENT = /^data:[^,]*;base64,/;

function findFolder(name?: string): Directory {
  return new Directory(Paths.cache, 'documents', ...(name ? [name] : []));
}

function deleteFolder(folder: Directory): void {
  if (folder.exists) {
    folder.delete();
  }
}

/** Deletes the copies of one folder. */
export function deleteDocumentCopies(folderName: string): void {
  deleteFolder(findFolder(folderName));
}

/** Deletes what members leave behind: documents that they looked at or shared, and photos that they picked. */
export function deleteCachedFiles(): void {
  deleteFolder(findFolder());
  // The photo picker copies every photo there, and deletes none.
  deleteFolder(new Directory(Paths.cache, 'ImagePicker'));
}

/**
 * Puts a document into a file, for what takes nothing else. It may come from a data address, a file or a web address. Only
 * the newest copy of a folder stays.
 */
export async function copyDocument(url: string, folderName: string, fileName: string): Promise<File> {
  deleteDocumentCopies(folderName);
  const folder = findFolder(folderName);
  folder.create({ intermediates: true });
  const copy = new File(folder, fileName);
  if (BASE64_CONTENT.test(url)) {
    copy.create();
    await copy.write(url.replace(BASE64_CONTENT, ''), { encoding: 'base64' });
  } else if (url.startsWith('file:')) {
    await new File(url).copy(copy);
  } else {
    await File.downloadFileAsync(url, copy);
  }
  return copy;
}

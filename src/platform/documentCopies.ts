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

export function deleteDocumentCopies(folderName: string): void {
  deleteFolder(findFolder(folderName));
}

/** Deletes the copies of opened and shared documents, and of picked photos. */
export function deleteCachedFiles(): void {
  deleteFolder(findFolder());
  // The photo picker saves a copy of each photo in this folder, and never deletes it.
  deleteFolder(new Directory(Paths.cache, 'ImagePicker'));
}

/**
 * Saves a document as a file, for APIs that only accept files. `url` is a `data:`, `file:` or web URL. Deletes the
 * earlier copy in the same folder.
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

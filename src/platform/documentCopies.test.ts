/*
 * Checks that cached files are deleted by putting both folders into the simulated phone memory and
 * expecting none to remain.
 */
import { getPhoneMemory } from 'testing/phoneMemory';
import { deleteCachedFiles } from './documentCopies';

test('deleteCachedFiles deletes the opened documents and picked photos of an earlier run', () => {
  const { folders } = getPhoneMemory();
  folders.add('file:///cache/documents').add('file:///cache/ImagePicker');
  deleteCachedFiles();
  expect([...folders]).toEqual([]);
});

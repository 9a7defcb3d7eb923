import { getPhoneMemory } from 'testing/phoneMemory';
import { deleteCachedFiles } from './documentCopies';

test('nothing stays on the phone of what a member of an earlier run has looked at or picked', () => {
  const { folders } = getPhoneMemory();
  folders.add('file:///cache/documents').add('file:///cache/ImagePicker');
  deleteCachedFiles();
  expect([...folders]).toEqual([]);
});

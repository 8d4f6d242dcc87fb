import type { Directory } from 'expo-file-system';

/** Deletes what a folder holds under such names. What can't be deleted leaves the others their turn. */
export function deleteNamed(folder: Directory, names: RegExp) {
  if (!folder.exists) return;
  for (const entry of folder.list()) {
    if (!names.test(entry.name)) continue;
    try {
      entry.delete();
    } catch {
      console.debug('A file of the person stays on the phone');
    }
  }
}

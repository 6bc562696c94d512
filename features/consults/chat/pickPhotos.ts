import { activeLocale } from '@/core/locale/activeLocale';
import { pickFromLibrary } from '@/device/pictures/pickMedia';
import { showToast } from '@/kit/dialogs/showToast';
import { askPermission } from '@/media/permissions/askPermission';
import { shrinkForUpload } from '@/media/uploads/shrinkForUpload';
import { startUpload } from '@/media/uploads/startUpload';
import { stringsFor } from '@/strings/stringsFor';

const MOST = 6;

/** Photos for the other side alone, and what uploads them. */
export async function pickPhotos() {
  if ((await askPermission('photos')) !== 'granted') return null;
  const picked = await pickFromLibrary({ kinds: ['photo'], most: MOST, quality: 0.8, namedAfter: 'photo' });
  const files = picked.slice(0, MOST);
  // A browser lets one pick any number.
  if (picked.length > MOST)
    showToast(stringsFor(activeLocale()).forms.photos.tooMany(MOST, picked.length - MOST));
  // The clock runs while the other side waits for them.
  const upload = () =>
    Promise.all(files.map(async (file) => startUpload(await shrinkForUpload(file), 'private_photo').done));
  return files.length > 0 ? { count: files.length, upload } : null;
}

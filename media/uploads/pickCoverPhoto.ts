import { pickFromLibrary } from '@/device/pictures/pickMedia';

/** The wide picture of an event or a course; nothing when the person turns away. */
export async function pickCoverPhoto() {
  const [photo] = await pickFromLibrary({
    kinds: ['photo'],
    most: 1,
    aspect: [16, 9],
    quality: 0.85,
    namedAfter: 'cover.jpg',
  });
  return photo;
}

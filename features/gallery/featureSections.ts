/*
 * Adds the `section` export of each .tsx file directly inside ./sections to the shared
 * `moreSections` array.
 */
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { moreSections } from '@/kit/gallery/gallerySections';

const files = require.context('./sections', false, /\.tsx$/);

moreSections.push(...files.keys().map((file) => files<{ section: GallerySection }>(file).section));

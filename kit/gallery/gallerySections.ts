import type { GallerySection } from './GallerySection';

const files = require.context('./sections', false, /\.tsx$/);

/** Folders above the kit add the sections of their own pieces here. */
export const moreSections: GallerySection[] = [];

export const gallerySections = (): GallerySection[] => [
  ...files.keys().map((file) => files<{ section: GallerySection }>(file).section),
  ...moreSections,
];

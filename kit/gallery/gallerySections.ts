import type { GallerySection } from './GallerySection';

const files = require.context('./sections', false, /\.tsx$/);

export const gallerySections = (): GallerySection[] =>
  files.keys().map((file) => files<{ section: GallerySection }>(file).section);

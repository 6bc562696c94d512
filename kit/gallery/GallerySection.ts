import type { ComponentType } from 'react';

/** Each file in `sections/` exports one of these as `section`; the page finds them by itself. */
export interface GallerySection {
  title: string;
  Samples: ComponentType;
}

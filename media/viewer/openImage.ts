import { create } from 'zustand';

interface OpenImages {
  images: readonly string[];
  /** The picture that it opens on. */
  index: number;
}

export const useOpenImages = create<{ open: OpenImages | null }>(() => ({ open: null }));

/** Shows pictures over the whole window; addresses that are missing are left out. */
export function openImage(urls: readonly (string | null | undefined)[], start = 0) {
  const images = urls.filter((url): url is string => Boolean(url));
  const index = Math.min(Math.max(start, 0), images.length - 1);
  if (images.length) useOpenImages.setState({ open: { images, index } });
}

export const closeImage = () => useOpenImages.setState({ open: null });

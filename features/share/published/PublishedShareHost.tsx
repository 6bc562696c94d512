import { useEffect, useState } from 'react';

import { useLoadedPart } from '@/core/boot/useLoadedPart';

import { endPublished, usePublished } from './showPublished';

/** The page of the new thing comes into sight first. */
const DELAY_MS = 500;

const loadSheet = () => import('./PublishedSheet');

/** Shows what a creator can do with something new, a moment after it was published. */
export function PublishedShareHost() {
  const pending = usePublished((published) => published.pending);
  const key = pending && `${pending.slug}/${pending.id}`;
  const [shown, setShown] = useState<string | null>(null);
  const part = useLoadedPart(pending !== null, loadSheet);
  useEffect(() => {
    const timer = setTimeout(() => setShown(key), key ? DELAY_MS : 0);
    return () => clearTimeout(timer);
  }, [key]);
  if (!part || !pending || key !== shown) return null;
  return <part.PublishedSheet key={key} req={pending} onDone={endPublished} />;
}

/*
 * Pairs a top bar button with a menu and holds the open state they share: the press opens the
 * menu, and the menu's onClose shuts it.
 */
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';

import { LateMenu } from './LateMenu';
import type { SheetListItem } from '../sheet/SheetList';
import { TopButton } from './TopButton';

/** The top bar's way to a screen's further actions; nothing without any. */
export function MoreButton({ items, title }: { items: SheetListItem[]; title?: string }) {
  const { more } = useStrings().common;
  const [open, setOpen] = useState(false);
  // Stands after the hooks, which must run on every render.
  if (!items.length) return null;
  return (
    <>
      <TopButton kitIcon="more" label={more} onPress={() => setOpen(true)} />
      <LateMenu open={open} onClose={() => setOpen(false)} items={items} title={title} />
    </>
  );
}

/*
 * Picks an icon for a community's link from its kind, label and address, and draws it on a KitTile
 * when plain, or on an Ic disc otherwise.
 */
import type { CommunityLink } from '@/contract/join';
import { KitTile } from '@/kit/cards/KitTile';

import { Ic } from './Ic';

/**
 * Instagram is tested first unless plain, so a link of kind 'instagram' to a YouTube address gives
 * 'camera', but 'video' when plain.
 */
export function linkIcon({ kind = '', label = '', url }: CommunityLink, plain: boolean) {
  const text = `${kind} ${label} ${url}`.toLowerCase();
  const isInstagram = text.includes('instagram');
  if (isInstagram && !plain) return 'camera';
  if (/youtube|youtu\.be/.test(text)) return 'video';
  return isInstagram ? 'globe' : 'link';
}

/** Leads the row of a link. */
export function LinkTile({ link, plain = false }: { link: CommunityLink; plain?: boolean }) {
  const icon = linkIcon(link, plain);
  return plain ? <KitTile icon={icon} /> : <Ic icon={icon} />;
}

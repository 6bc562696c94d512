import type { LinkKind } from '@/contract/profile';
import { WEB_URL } from '@/core/api/webUrl';
import type { KitIconName } from '@/kit/icons/kitIcons';

import { toHref } from '../toHref';

/** Where people change their link page, and see it as others do. */
export const EDITOR = toHref('/(app)/growth/my-page');
export const PREVIEW = toHref('/(app)/growth/page-preview');

/** The address of a person's link page. */
export const pageUrlOf = (handle: string | null | undefined) => (handle ? `${WEB_URL}/${handle}` : null);

/** An address as people read it. */
export const shownUrl = (url: string) => url.replace(/^https?:\/\//i, '');

/** 3 to 30 small letters, digits, "_" and single dots inside. */
export const HANDLE_RE = /^(?=.{3,30}$)[a-z0-9_]+(\.[a-z0-9_]+)*$/;

/** Links whose row has an icon of its own; the others get "link". */
export const LINK_KIND_ICONS: Partial<Record<LinkKind, KitIconName>> = {
  instagram: 'camera',
  youtube: 'play',
  whatsapp: 'chat',
  telegram: 'send',
  website: 'globe',
};

import { WEB_URL } from '@/core/api/webUrl';

import { toHref } from '../toHref';

/** Where people change their link page, and see it as others do. */
export const EDITOR = toHref('/(app)/growth/my-page');
export const PREVIEW = toHref('/(app)/growth/page-preview');

/** The address of a person's link page. */
export const pageUrlOf = (handle: string | null | undefined) => (handle ? `${WEB_URL}/${handle}` : null);

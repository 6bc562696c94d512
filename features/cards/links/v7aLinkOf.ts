import { ownPathOf } from '@/auth/links/ownPageOf';
import { WEB_URL } from '@/core/api/webUrl';

export interface V7aLink {
  slug: 'program' | 'tests' | 'task';
  id: string;
}

/** A link to a program, a test or a task of a creator. */
export function v7aLinkOf(url: string | null | undefined): V7aLink | null {
  const path = url ? ownPathOf(url, WEB_URL) : null;
  const [, slug, id] = /^\/@?[\w.-]+\/(program|tests|task)\/([\da-fA-F-]{36})\/?$/.exec(path ?? '') ?? [];
  return slug && id ? { slug: slug as V7aLink['slug'], id } : null;
}

import { dropSteps } from '@/core/cache/dropAccount';

const KEPT_MS = 1_800_000;

/** The chat post from which a member opened an item: a purchase soon after names it to the platform. */
const sources = new Map<string, { postId: string; at: number }>();

export function rememberSourcePost(kind: string, itemId: string, postId: string, at = Date.now()) {
  sources.set(`${kind}:${itemId}`, { postId, at });
}

export function sourcePostOf(kind: string, itemId: string | null | undefined, at = Date.now()) {
  if (!itemId) return undefined;
  const key = `${kind}:${itemId}`;
  const source = sources.get(key);
  if (source && at - source.at > KEPT_MS) sources.delete(key);
  return sources.get(key)?.postId;
}

export const forgetSourcePosts = () => sources.clear();

dropSteps.sourcePosts = forgetSourcePosts;

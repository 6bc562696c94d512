/*
 * Answers the reads that a screen needs in one request. The paths come from `screenPaths` and from
 * the client's `extra`; `bundle` asks them side by side and returns a part for each, with its own
 * status.
 */
import { screenPaths, type ScreenScope } from '@/contract/screenPaths';
import type { ScreenBundle } from '@/contract/screens';
import { on } from './frame/on';
import type { Reply } from './frame/Reply';

type Ask = (path: string) => Promise<Reply>;

/**
 * A path to another screen is left out, or a bundle could ask for itself without end.
 */
const isRead = (path: string) => path.startsWith('/v1/') && !path.includes('/screens/');

/** Asks each path as the same person would, and puts the answers into one. */
async function bundle(ask: Ask, screen: string, scope: ScreenScope, extra = ''): Promise<ScreenBundle> {
  // The set asks a path once even if both sources name it. An empty `extra` splits into one empty
  // text, which `isRead` drops.
  const paths = new Set([...screenPaths(screen, scope), ...extra.split(' ').filter(isRead)]);
  const parts = [...paths].map(async (path) => {
    const { status, body } = await ask(path);
    return status === 200 ? { path, status, body } : { path, status, error: body };
  });
  return { parts: await Promise.all(parts) };
}

on('GET /v1/me/screens/{screen}', ({ ask, path, query: { view, extra } }) =>
  bundle(ask, path.screen, { view }, extra),
);

on('GET /v1/communities/{communityId}/screens/{screen}', ({ ask, path, query }) => {
  const { view, groupId, shell, extra } = query;
  return bundle(ask, path.screen, { ...path, view, groupId, shell: shell === 'true' }, extra);
});

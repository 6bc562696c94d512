import type { ScreenBundle } from '@/contract/screens';

import { API_URL } from './apiUrl';
import { authorisedFetch } from './authorisedFetch';
import type { FetchParts } from './ScreenTarget';

/** Addresses may not grow without end; what does not fit is asked for by itself. */
const MOST_EXTRA = 40;

export const fetchScreenParts: FetchParts = async (screen, communityId, view, { groupId, shell, extra }) => {
  const query = new URLSearchParams({ view });
  if (groupId) query.set('groupId', groupId);
  if (shell) query.set('shell', 'true');
  if (extra?.length) query.set('extra', extra.slice(0, MOST_EXTRA).join(' '));
  const owner = communityId ? `communities/${communityId}` : 'me';
  const answer = await authorisedFetch(new Request(`${API_URL}/v1/${owner}/screens/${screen}?${query}`));
  if (!answer.ok) throw new Error(`No combined answer: ${answer.status}`);
  const { parts } = (await answer.json()) as ScreenBundle;
  return parts;
};

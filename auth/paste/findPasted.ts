/*
 * Turns a pasted text into a name and a link that can be offered. The text is read on the device
 * first, and a page of the app itself is answered without asking the server. Otherwise an invite
 * code is tried before a handle, since one word can be either, and the community behind the result
 * is then read for its details. A community that cannot be read still gives a match with its
 * handle as the name.
 */
import type { HueKey } from '@/contract/hue';
import { api } from '@/core/api/api';
import { toApiError } from '@/core/api/toApiError';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import type { Strings } from '@/strings/Strings';

import { readPasted } from './readPasted';
import { resolveHandle } from './resolveHandle';

/** What a pasted text leads to. */
export interface PasteMatch {
  name: string;
  href: string;
  meta?: string;
  logo?: string | null;
  verified?: boolean;
  theme?: HueKey | null;
}

type Found = { kind: 'code' | 'community' | 'creator'; handle: string };

/** An invite that works, or one that worked once: its page tells what became of it. */
async function findInvite(code: string): Promise<{ live?: Found; gone?: PasteMatch }> {
  const { data, error, response } = await api.GET('/v1/join/{code}', { params: { path: { code } } });
  // The handle of the invite's community lets a code and a community handle share the same read
  // further on.
  if (data) return { live: { kind: 'code', handle: data.community.handle } };
  // Only a 404 means that the invite does not work; with any other failure nothing is known about
  // it.
  if (response.status !== 404) throw toApiError(response.status, error);
  const { community } = (error ?? {}) as { community?: { name: string; avatarKey: string | null } };
  if (!community) return {};
  const { name, avatarKey } = community;
  return { gone: { name, href: `/join/${code}`, logo: publicAssetUrl(avatarKey) } };
}

/** Looks up what someone has pasted; null when it stands for nothing. */
export async function findPasted(
  text: string,
  creatorMembers: Strings['shell']['onboard']['creatorMembers'],
): Promise<PasteMatch | null> {
  const input = readPasted(text);
  if (!input) return null;
  if ('page' in input) return { name: input.address, href: input.page };
  // "AB12" may be a code and a handle at once and is tried as both, while "abc" is too short for a
  // code and skips the invite.
  const code = 'code' in input ? input.code : input.orCode;
  const { live, gone = null } = code ? await findInvite(code) : {};
  // A spent invite waits in `gone` while the same word is tried as a handle, and is answered only
  // if that finds nobody.
  const found = live ?? ('handle' in input ? await resolveHandle(input.handle) : null);
  if (!found) return gone;
  const { kind, handle } = found;
  if (kind === 'creator') return { name: handle, href: `/(app)/discover/creator/${handle}` };

  const { data } = await api.GET('/v1/communities/handle/{handle}', { params: { path: { handle } } });
  const match = {
    name: data?.name ?? handle,
    href: kind === 'code' ? `/join/${code}` : `/(app)/discover/${handle}`,
    logo: publicAssetUrl(data?.avatarKey),
  };
  if (!data) return match;
  const { creator, memberCount, memberCountHidden, theme } = data;
  const by = creator.displayName || data.name;
  return {
    ...match,
    meta: memberCountHidden ? by : creatorMembers(by, memberCount),
    verified: creator.verified,
    theme,
  };
}

import type { SocialAccount } from '@/contract/creator';
import type { SocialProof } from '@/contract/verification';

import type { VerificationDraft } from './useVerificationDraft';

const LINKS: Record<SocialProof['platform'], string> = {
  instagram: 'instagram.com/',
  youtube: 'youtube.com/@',
};

const isPlatform = (provider: string): provider is SocialProof['platform'] => Object.hasOwn(LINKS, provider);

/** Without "https://". */
export const profileAddress = (platform: SocialProof['platform'], handle: string) =>
  LINKS[platform] + handle.replace(/^@/, '');

const profileLinkOf = (platform: SocialProof['platform'], handle: string) =>
  `https://${profileAddress(platform, handle)}`;

const PROFILE = /^https?:\/\/(?:www\.|m\.)?(instagram|youtube)\.com\/@?([\w.-]+)/i;

/** The profile that a pasted link leads to. */
export function proofFromLink(text: string): SocialProof | null {
  const typed = text.trim();
  const url = /^https?:\/\//i.test(typed) ? typed : `https://${typed}`;
  const [, host, handle] = PROFILE.exec(url) ?? [];
  if (!host || !handle) return null;
  return { platform: host.toLowerCase() === 'instagram' ? 'instagram' : 'youtube', handle, url };
}

/** A linked account that can stand for the profile: other networks are linked as well. */
export const connectedAccount = (accounts: readonly SocialAccount[] | undefined) =>
  accounts?.find(({ status, provider }) => status === 'connected' && isPlatform(provider));

type Connected = Pick<SocialAccount, 'provider' | 'handle'> | undefined;

/** The profile to send: the typed one, else that of a linked account. */
export function socialProofOf(
  { platform, handle, url }: Pick<VerificationDraft, 'platform' | 'handle' | 'url'>,
  connected: Connected,
): SocialProof | null {
  if (handle && url) return { platform, handle, url };
  if (!connected || !isPlatform(connected.provider)) return null;
  const { provider } = connected;
  const own = connected.handle;
  return { platform: provider, handle: own, url: profileLinkOf(provider, own) };
}

/** The address in the detail of the social check: "instagram:@handle". */
export function checkedAddress(detail = '') {
  const [, platform, handle] = /^(instagram|youtube):@?(.+)$/.exec(detail) ?? [];
  return platform && handle && isPlatform(platform) ? profileAddress(platform, handle) : null;
}

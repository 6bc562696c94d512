import type { SocialAccount } from '@/contract/creator';
import type { SocialFormat } from '@/contract/social';
import { compactCount } from '@/core/format/compactCount';
import type { FontMarkName } from '@/kit/marks/fontMarks';
import type { socialPosts } from '@/strings/en/socialPosts';

interface Network {
  provider: string;
  mark: FontMarkName;
  /** What can be posted there. */
  formats: readonly SocialFormat[];
}

/** Where posts can go out to, in the order of the list. */
export const NETWORKS: readonly Network[] = [
  { provider: 'instagram', mark: 'instagram', formats: ['post', 'carousel', 'reel'] },
  { provider: 'youtube', mark: 'youtube', formats: ['reel'] },
  { provider: 'facebook', mark: 'brand-facebook', formats: ['post', 'carousel', 'reel'] },
  { provider: 'linkedin', mark: 'linkedin', formats: ['post', 'carousel'] },
];

export const networkOf = (provider: string) => NETWORKS.find((network) => network.provider === provider);

export const handleText = (handle: string) => (handle ? `@${handle.replace(/^@/, '')}` : '');

type Words = Pick<typeof socialPosts, 'notConnected' | 'pending' | 'followers'>;

/** The line under a network's name. */
export function accountLine(account: SocialAccount | undefined, words: Words): string {
  if (!account) return words.notConnected;
  const { status, handle, followers, lastError } = account;
  if (status === 'connected')
    return followers === null
      ? handleText(handle)
      : words.followers(handleText(handle), compactCount(followers));
  return status === 'pending' ? words.pending : lastError || words.notConnected;
}

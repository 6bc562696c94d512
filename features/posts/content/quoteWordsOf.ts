/*
 * Picks one line for a quoted post: the first line of its own words if there is one, otherwise a
 * general word for its kind.
 */
import type { GroupMessage } from '@/contract/groupMessage';
import { postLine } from '@/core/posts/postLine';
import type { Strings } from '@/strings/Strings';

/** The words that stand for a post where it is quoted. */
export function quoteWordsOf(post: GroupMessage | null | undefined, { gammaChat }: Strings): string {
  // The order below decides: poll, offer, image, video, audio, file. A post with a file and a
  // video therefore reads as a video, and one with none of these gets the same word as a missing
  // post.
  const { kind } = gammaChat;
  if (!post) return kind.other;
  const words = postLine(post).split('\n')[0];
  if (words) return words;
  if (post.poll) return kind.poll;
  if (post.kind === 'offer') return kind.offer;
  const has = (file: string) => post.attachments.some((one) => one.kind === file);
  if (has('image')) return kind.photo;
  if (has('video')) return kind.video;
  if (has('audio')) return kind.voice;
  return has('file') ? kind.file : kind.other;
}

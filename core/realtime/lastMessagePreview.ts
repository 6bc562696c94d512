import type { GroupMessage, MessageAttachment } from '@/contract/groupMessage';
import { postLine } from '../posts/postLine';
import { chatMedia } from '@/strings/en/chatMedia';
import type { Strings } from '@/strings/Strings';

type Texts = Pick<
  Strings['chatMedia'],
  'voicePreview' | 'videoPreview' | 'photoPreview' | 'filePreview' | 'horoscopePreview'
>;

/** Whole minutes, a colon and two digits of seconds. */
function clockOf(seconds: number) {
  const whole = Math.max(0, Math.round(seconds));
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
}

/** What stands for a message that is nothing but an attachment. */
export function attachmentPreview(
  attachments: readonly MessageAttachment[] | null | undefined,
  texts: Texts = chatMedia,
) {
  const first = attachments?.[0];
  if (!first) return null;
  const { kind, durationSeconds, name } = first;
  if (kind === 'audio') return texts.voicePreview(durationSeconds ? clockOf(durationSeconds) : null);
  if (kind === 'video') return texts.videoPreview;
  return kind === 'image' ? texts.photoPreview : texts.filePreview(name);
}

/** The words that stand for a post in a list or an answer, as the platform writes them. */
export const previewOf = (post: GroupMessage) =>
  postLine(post) ||
  (post.kind === 'horoscope' ? chatMedia.horoscopePreview : attachmentPreview(post.attachments));

const VOICE = /^🎤 Voice note(?: \((\d+:\d\d)\))?$/u;

/** The platform writes such previews in English; here they are in the reader's language. */
export function localPreview(text: string | null | undefined, texts: Texts) {
  if (text === null || text === undefined) return null;
  if (text === '🎥 Video') return texts.videoPreview;
  if (text === '📷 Photo') return texts.photoPreview;
  if (text === '📎 File') return texts.filePreview(null);
  if (text === chatMedia.horoscopePreview) return texts.horoscopePreview;
  const voice = VOICE.exec(text);
  return voice ? texts.voicePreview(voice[1]) : text;
}

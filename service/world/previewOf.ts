import type { MessageAttachment } from '@/contract/groupMessage';
import type { StoredMessage } from './StoredMessage';

/** The app knows these texts and shows them in the reader's language. */
const FILE_WORDS = { image: '📷 Photo', video: '🎥 Video', audio: '🎤 Voice note', file: '📎 File' };

/** What stands for a message that is nothing but a file. */
export const fileWords = ([first]: MessageAttachment[]) => (first ? FILE_WORDS[first.kind] : '');

/** What is too long ends with a whole word: half a number would be another one. */
export function inOneLine(text: string) {
  const line = text.replace(/\s+/g, ' ');
  return line.length > 120 ? `${line.slice(0, 120).replace(/ \S*$/, '')}…` : line;
}

/** The words that stand for a post in a list: its text, else what it brings. */
export function previewOf({ kind, body, poll, payload, attachments }: StoredMessage): string {
  const text = body ?? poll?.question ?? (typeof payload?.title === 'string' ? payload.title : null);
  if (text) return inOneLine(text);
  return kind === 'horoscope' ? '✨ Horoscope' : fileWords(attachments);
}

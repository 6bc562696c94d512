import { chatMedia } from '@/strings/hi/chatMedia';
import type { Strings } from '@/strings/Strings';
import { attachmentPreview, localPreview } from './lastMessagePreview';

const hindi = chatMedia as Strings['chatMedia'];

const voice = (durationSeconds?: number) => [{ kind: 'audio', assetId: 'a', durationSeconds } as const];

test.each([
  [voice(59.6), '🎤 Voice note (1:00)'],
  [voice(600), '🎤 Voice note (10:00)'],
  [voice(), '🎤 Voice note'],
  [[{ kind: 'file', assetId: 'a' } as const, ...voice()], '📎 File'],
  [[], null],
])('%j reads %s', (attachments, text) => {
  expect(attachmentPreview(attachments)).toBe(text);
});

test.each([
  ['🎤 Voice note (3:07)', hindi.voicePreview('3:07')],
  ['🎤 Voice note', hindi.voicePreview(null)],
  ['📎 File', hindi.filePreview(null)],
  ['✨ Horoscope', '✨ राशिफल'],
  ['🎤 Voice note (3:7)', '🎤 Voice note (3:7)'],
  ['See 📷 Photo', 'See 📷 Photo'],
  ['', ''],
  [null, null],
])('"%s" becomes "%s" for a Hindi reader', (text, local) => {
  expect(localPreview(text, hindi)).toBe(local);
});

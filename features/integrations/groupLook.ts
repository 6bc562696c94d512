import type { GroupMarkProps } from '@/kit/people/GroupMark';

/** How the mark of a group tells who gets in. */
export function groupMarkOf(type: string): Pick<GroupMarkProps, 'icon' | 'tone'> {
  if (type === 'broadcast') return { icon: 'mega' };
  if (type === 'premium') return { tone: 'gold', icon: 'lock' };
  return { tone: type === 'private' ? 'pink' : 'teal' };
}

const firstOf = (word = '') => [...word][0] ?? '';

/** Of the first two words, or of the only one. */
export function groupLetters(name: string) {
  const words = name.trim().split(/\s+/);
  const letters =
    words.length > 1 ? firstOf(words[0]) + firstOf(words[1]) : [...(words[0] ?? '')].slice(0, 2).join('');
  return letters.toUpperCase();
}

export interface ReactionKind {
  /** What the platform stores. */
  emoji: string;
  /** What is drawn: three older kinds changed their face. */
  shown: string;
  key: string;
  color: string;
}

const kind = (emoji: string, key: string, color: string, shown = emoji): ReactionKind => ({
  emoji,
  shown,
  key,
  color,
});

/** The kinds that people can give, in the order that decides between equal counts. */
export const REACTION_KINDS: readonly ReactionKind[] = [
  kind('❤️', 'love', '#F0364F'),
  kind('🙏', 'namaste', '#F5A400'),
];

/** Kinds of earlier posts: drawn, but neither offered nor counted. */
const olderKinds = [
  kind('😊', 'smile', '#F5A400', '😂'),
  kind('⭐', 'star', '#F5A400', '😮'),
  kind('🔥', 'fire', '#FF7A1A'),
  kind('👍', 'like', '#F5A400', '👏'),
  kind('💡', 'idea', '#0EA5E9'),
];

const byEmoji = new Map([...REACTION_KINDS, ...olderKinds].map((one) => [one.emoji, one]));

/** A heart that the person gave. */
export const REACTION_RED = '#F0364F';

export const reactionKind = (emoji: string): ReactionKind | null => byEmoji.get(emoji) ?? null;

export const isShownReaction = (emoji: string) => REACTION_KINDS.some((one) => one.emoji === emoji);

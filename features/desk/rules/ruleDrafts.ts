import type { ModerationRule, RuleToSave } from '@/contract/moderation';
import { rulesOnTopOf } from '@/features/moderation/rules/ruleSet';
import type { held } from '@/strings/en/manageTab/held';

import type { RuleLine } from '../notes/EmptyQueue';

/** A rule of the whole community, as the desk edits it. */
export interface RuleDraft {
  kind: string;
  action: string;
  enabled: boolean;
  /** Separated by commas, as are the websites. */
  phrases: string;
  allowDomains: string;
  threshold: number;
  /** Phrases that hold a comma themselves: one line could not keep them apart. */
  whole?: string[];
}

export const DRAFT_KINDS = ['phone_number', 'link', 'custom_phrase', 'ai_intent'] as const;
const USUAL_THRESHOLD = 0.8;

const inLine = (texts: string[] = []) => texts.filter((text) => !text.includes(',')).join(', ');

/** One draft for each kind, from the first rule of the kind that holds everywhere. It is on while any of them is. */
export const draftsOf = (rules: readonly ModerationRule[]): RuleDraft[] =>
  DRAFT_KINDS.map((kind) => {
    const wide = rules.filter((each) => each.kind === kind && each.groupId === null);
    const rule = wide[0];
    const { phrases = [], allowDomains, threshold = USUAL_THRESHOLD } = rule?.config ?? {};
    return {
      kind,
      action: rule?.action ?? 'hold',
      enabled: wide.some(({ enabled }) => enabled),
      phrases: inLine(phrases),
      allowDomains: inLine(allowDomains),
      threshold,
      whole: phrases.filter((phrase) => phrase.includes(',')),
    };
  });

const pieces = (text: string) =>
  text
    .split(/[,\n]/)
    .map((piece) => piece.trim())
    .filter(Boolean);

/** Links are held against bare names of websites; people paste whole addresses. */
const websites = (text: string) =>
  text
    .toLowerCase()
    .split(/[,\s]+/)
    .map((address) => address.replace(/^(?:https?:\/\/)?(?:www\.)?/, '').replace(/[/?#].*/, ''))
    .filter(Boolean);

export function ruleConfigOf({ kind, phrases, allowDomains, threshold, whole = [] }: RuleDraft) {
  if (kind === 'custom_phrase') return { phrases: [...pieces(phrases), ...whole] };
  if (kind === 'link') return { allowDomains: websites(allowDomains) };
  return kind === 'ai_intent' ? { threshold } : {};
}

export const rulesFrom = (drafts: readonly RuleDraft[]) =>
  drafts.map((draft): RuleToSave => ({
    kind: draft.kind,
    action: draft.action,
    enabled: draft.enabled,
    config: ruleConfigOf(draft),
  }));

/** What is saved: what was changed here, on top of what colleagues have saved meanwhile. */
export function draftsOnTopOf(now: readonly ModerationRule[], opened: RuleDraft[], typed: RuleDraft[]) {
  const asRules = (drafts: RuleDraft[]) =>
    rulesFrom(drafts).map((rule): ModerationRule => ({ id: rule.kind, groupId: null, config: {}, ...rule }));
  return rulesOnTopOf(asRules(draftsOf(now)), asRules(opened), rulesFrom(typed)).map(
    ({ groupId: _groupId, config = {}, ...rule }): RuleToSave => ({ ...rule, config }),
  );
}

/** The three rules that most people ask about, each in a line. */
export function ruleLines(drafts: readonly RuleDraft[], words: typeof held): RuleLine[] {
  const [phrase] = pieces(drafts.find(({ kind }) => kind === 'custom_phrase')?.phrases ?? '');
  const lines = [
    { key: 'contact', icon: 'phone', tone: 'red', title: words.ruleContact, kind: 'phone_number' },
    {
      key: 'phrase',
      icon: 'trend',
      tone: 'gold',
      title: phrase ? `"${phrase}"` : words.rulePhrase,
      kind: 'custom_phrase',
    },
    { key: 'links', icon: 'link', tone: 'blue', title: words.ruleLinks, kind: 'link' },
  ] as const;
  const means: Record<string, string> = words.ruleMeans;
  return lines.map(({ kind, ...line }) => {
    const draft = drafts.find((each) => each.kind === kind);
    const on = draft?.enabled ?? false;
    return { ...line, on, meta: means[on ? draft!.action : 'off'] ?? '' };
  });
}

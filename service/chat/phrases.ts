import type { ModerationRule, ModerationRuleSet } from '@/contract/moderation';
import { dotsOrNot } from '@/contract/agreed/foldText';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import type { StoredCommunity } from '../world/StoredCommunity';

const rule = (kind: string, action: string, enabled: boolean, config = {}): ModerationRule => ({
  id: nextId(),
  groupId: null,
  kind,
  action,
  enabled,
  config,
});

/** What a community watches for. "warn" asks the writer to look again; "hold" keeps the post for review. */
export const ruleSetOf = keptFor((_community: StoredCommunity): ModerationRuleSet => ({
  usingDefaults: true,
  rules: [
    rule('phone_number', 'hold', false),
    rule('link', 'hold', false),
    rule('custom_phrase', 'hold', true, { phrases: ['lottery'] }),
    rule('ai_intent', 'warn', true),
  ],
}));

/** All that the local platform knows of scams. */
const SCAM_WORDS = ['guaranteed profit', 'join my telegram'];
/** Digits are Latin or Hindi, also side by side. */
const PHONE = /(?<![\d०-९])(?:\+?[9९][1१][ -]?|[0०])?[6-9६-९](?:[ -]?[\d०-९]){9}(?![\d०-९])/g;

const IN_WORD = /[\p{L}\p{M}\p{N}]/u;
const LETTER = String.raw`(?:${IN_WORD.source}|-)`;
/** "B.Com" is a degree, and "gaya.in sab" only lacks a space: the short endings need a page behind them. "ASP.NET" is none. */
const SITE = String.raw`(?:${LETTER}{1,63}\.){0,3}(?:${LETTER}{2,63}\.(?:com|org|app)(?!${IN_WORD.source})|${LETTER}{1,63}\.(?:in|me|co|ly|gg|io)(?=/\S))`;
/** Neither half of an e-mail address is one. */
const LINK = new RegExp(
  String.raw`(?:https?://|www\.)([^\s/?#]+)\S*|(?<!@[\w.-]{0,64})(${SITE})(?![\w.+-]{0,64}@)(?:/\S*)?`,
  'giu',
);

interface Found {
  phrase: string;
  start: number;
}

const asFound = (match: RegExpExecArray): Found => ({ phrase: match[0], start: match.index });

const asPattern = (phrase: string) => dotsOrNot(phrase.replace(/[$()*+./?[\\\]^{|}]/g, '\\$&'));

const findWords = (text: string, phrases: string[]): Found[] =>
  phrases.flatMap((phrase) =>
    [...text.matchAll(new RegExp(`(?=(${asPattern(phrase)}))`, 'giu'))].map(({ 1: found = '', index }) => ({
      phrase: found,
      start: index,
    })),
  );

/**
 * "bet" stands in "bets", but in neither "better" nor "alphabet". A phrase like "t.me/" may go on where it ends with a
 * sign.
 */
function isWhole(text: string, { phrase, start }: Found) {
  const end = start + phrase.length;
  const goesOn = (at: number) => IN_WORD.test(text.charAt(at - 1)) && IN_WORD.test(text.charAt(at));
  const plural = /^e?s/i.exec(text.slice(end))?.[0].length ?? 0;
  return !goesOn(start) && (!goesOn(end) || !goesOn(end + plural));
}

export const FINDERS: Record<string, (text: string, config: ModerationRule['config']) => Found[]> = {
  phone_number: (text) => [...text.matchAll(PHONE)].map(asFound),
  link: (text, { allowDomains = [] }) =>
    [...text.matchAll(LINK)]
      .filter(
        ([, host, site = host]) =>
          !allowDomains.some((domain) => `.${site}`.toLowerCase().endsWith(`.${domain}`)),
      )
      .map(asFound),
  custom_phrase: (text, { phrases = [] }) => findWords(text, phrases).filter((found) => isWhole(text, found)),
  ai_intent: (text) => findWords(text, SCAM_WORDS),
};

/** Ratings stand on public pages, where the team can't take them down: nobody leads strangers away from there. */
export const withoutContacts = (text: string) =>
  ['phone_number', 'link']
    .flatMap((kind) => FINDERS[kind]!(text, {}))
    .reduce((left, { phrase }) => left.replace(phrase, '…'), text);

/** How sure the check is: one suspicious phrase may be chance, several are none. */
export const confidenceOf = (finds: number) => (finds > 1 ? 0.96 : 0.82);

const USUAL_THRESHOLD = 0.8;

/** The automatic check acts only when it is surer than the community wants it to be. */
function findBy({ kind, config }: ModerationRule, text: string) {
  const found = FINDERS[kind]!(text, config);
  const isSure = kind !== 'ai_intent' || confidenceOf(found.length) > (config.threshold ?? USUAL_THRESHOLD);
  return isSure ? found : [];
}

/** What a post holds of the kinds that its note names ("contains phone_number"), whatever the rules are now. */
export const findKinds = (text: string | null | undefined, note: string | null) =>
  Object.keys(FINDERS)
    .filter((kind) => note?.startsWith('contains ') && note.includes(kind))
    .flatMap((kind) =>
      FINDERS[kind]!(text ?? '', {}).map(({ phrase, start }) => ({
        kind,
        phrase,
        start,
        end: start + phrase.length,
      })),
    );

/** What a topic is called stands in its payload, for all to read. */
export const titleIn = (payload: Record<string, unknown> | null | undefined) =>
  typeof payload?.title === 'string' ? payload.title : '';

/** Every place where a text meets a rule of the community or of the group. */
export const findPhrases = (community: StoredCommunity, groupId: string, text: string | null | undefined) =>
  ruleSetOf(community)
    .rules.filter((each) => each.enabled && (each.groupId ?? groupId) === groupId)
    .flatMap((each) =>
      findBy(each, text ?? '').map(({ phrase, start }) => ({
        kind: each.kind,
        action: each.action,
        phrase,
        start,
        end: start + phrase.length,
      })),
    );

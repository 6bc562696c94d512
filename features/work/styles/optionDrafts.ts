/*
 * Turns the option groups of a style into text drafts for the form and back again, and checks them
 * in between. `toDraft` makes the drafts, `draftProblem` names the first thing wrong, and
 * `fromDraft` builds what is sent. Before a change is sent, `withStoredIds` matches entries
 * without an id to those already stored. Extras are rupees as text in a draft and paise elsewhere.
 */
import type { NewWorkOption, WorkOption } from '@/contract/work';
import { fromPaise, toPaise } from '@/core/format/money';

export const MAX_OPTIONS = 3;
export const MAX_CHOICES = 6;
const MIN_CHOICES = 2;
/**
 * 100,000 rupees; exactly this much is still allowed.
 */
const MOST_EXTRA_PAISE = 10_000_000;

/** A choice as it is typed. New ones have no id. */
export interface ChoiceDraft {
  key: string;
  id?: string;
  label: string;
  hint: string;
  /** Rupees. */
  extra: string;
}

export interface OptionDraft {
  key: string;
  id?: string;
  name: string;
  choices: ChoiceDraft[];
}

/**
 * Shared by the whole module and only ever raised, so new choices do not get the same key twice
 * while the app runs.
 */
let lastKey = 0;

export const newChoice = (): ChoiceDraft => ({ key: `n${++lastKey}`, label: '', hint: '', extra: '' });

export function newOption(): OptionDraft {
  const choices = [newChoice(), newChoice()];
  return { key: `of ${choices[0]!.key}`, name: '', choices };
}

export const toDraft = (options: readonly WorkOption[] | null | undefined): OptionDraft[] =>
  (options ?? []).map(({ id, name, choices }) => ({
    key: id,
    id,
    name,
    choices: choices.map((choice) => ({
      key: choice.id,
      id: choice.id,
      label: choice.label,
      hint: choice.hint ?? '',
      extra: choice.addPaise ? fromPaise(choice.addPaise) : '',
    })),
  }));

/**
 * An entry without an id gets no `id` field at all. An extra that can't be read becomes 0 here, so
 * run `draftProblem` first.
 */
export const fromDraft = (drafts: readonly OptionDraft[]): NewWorkOption[] =>
  drafts.map(({ id, name, choices }) => ({
    ...(id && { id }),
    name: name.trim(),
    choices: choices.map((choice) => ({
      ...(choice.id && { id: choice.id }),
      label: choice.label.trim(),
      hint: choice.hint.trim() || null,
      addPaise: toPaise(choice.extra) ?? 0,
    })),
  }));

/** New ones have no id yet. Sent once, they are known by their names, also when the answer was lost. */
function withIds<Entry extends { id?: string }>(
  typed: readonly Entry[],
  now: readonly Entry[],
  nameOf: (entry: Entry) => string,
) {
  const isTyped = ({ id }: Entry) => typed.some((entry) => entry.id === id);
  return typed.map((entry) => {
    // If a new 'A2' was stored but the answer was lost, the next try finds it by name and takes
    // its id, so it is not added twice. A stored entry whose id is already among the typed ones is
    // passed over.
    const twin = entry.id ? null : now.find((each) => nameOf(each) === nameOf(entry) && !isTyped(each));
    return twin ? { ...entry, id: twin.id } : entry;
  });
}

export const withStoredIds = (typed: readonly NewWorkOption[], now: readonly NewWorkOption[]) =>
  withIds(typed, now, ({ name }) => name).map((option) => {
    const stands = now.find(({ id }) => id === option.id);
    return { ...option, choices: withIds(option.choices, stands?.choices ?? [], ({ label }) => label) };
  });

type Problem = 'needOption' | 'needChoices' | 'needExtra';

function problemOf({ name, choices }: OptionDraft): Problem | null {
  const letters = name.trim().length;
  if (letters < 2 || letters > 40) return 'needOption';
  if (choices.length < MIN_CHOICES || choices.length > MAX_CHOICES) return 'needChoices';
  for (const { label, extra } of choices) {
    if (!label.trim()) return 'needChoices';
    // An empty extra is fine and counts as 0. An unreadable one becomes Infinity, so it fails the
    // same test as one that is too high.
    if (extra.trim() && (toPaise(extra) ?? Infinity) > MOST_EXTRA_PAISE) return 'needExtra';
  }
  return null;
}

/** What is wrong first, in words. */
export function draftProblem(drafts: readonly OptionDraft[], texts: Readonly<Record<Problem, string>>) {
  const problem = drafts.map(problemOf).find((each) => each !== null);
  return problem ? texts[problem] : null;
}

import type { Query, QueryClient, QueryKey, UseMutationOptions } from '@tanstack/react-query';
import { pauseReads } from './pauseReads';
import { readMeanwhile } from './readMeanwhile';
import { sameAccount } from './sessionOwner';

/** What stood under a set of keys at one moment. */
export interface Snapshot {
  entries: [QueryKey, unknown][];
  prefixes: readonly QueryKey[];
}

export const snapshot = (client: QueryClient, prefixes: readonly QueryKey[]): Snapshot => ({
  entries: prefixes.flatMap((queryKey) => client.getQueriesData({ queryKey })),
  prefixes,
});

/** Puts everything back and drops what was made under the keys since. */
export function rollback(client: QueryClient, { entries, prefixes }: Snapshot) {
  const saved = new Set(entries.map(([key]) => JSON.stringify(key)));
  const isNew = (query: Query) => !saved.has(JSON.stringify(query.queryKey));
  for (const queryKey of prefixes) {
    // A mounted read whose query is taken away would wait for ever: it starts over instead.
    void client.resetQueries({ queryKey, type: 'active', predicate: isNew });
    client.removeQueries({ queryKey, type: 'inactive', predicate: isNew });
  }
  for (const [key, data] of entries) client.setQueryData(key, data);
}

/** A change that shows before the server has it, with what stood there before. */
interface Edit {
  before: Snapshot;
  redo: () => void;
  isOver: boolean;
}

/** In the order of the presses, from the first one that is still on its way. */
const edits = new WeakMap<QueryClient, Edit[]>();

const meet = (one: QueryKey, other: QueryKey) => {
  const shared = Math.min(one.length, other.length);
  return JSON.stringify(one.slice(0, shared)) === JSON.stringify(other.slice(0, shared));
};

const touches = (one: Edit, other: Edit) =>
  one.before.prefixes.some((key) => other.before.prefixes.some((each) => meet(key, each)));

/**
 * Takes one change back. Later ones had been made on top of it: what stood before them holds it, too. They are lifted
 * off and made again on what is left. Gives the keys of those that are over: what stood there may be older than the
 * last read.
 */
function takeBack(client: QueryClient, failed: Edit) {
  const all = edits.get(client) ?? [];
  const lifted = [failed];
  for (const edit of all.slice(all.indexOf(failed) + 1))
    if (lifted.some((each) => touches(each, edit))) lifted.push(edit);
  const [, ...later] = lifted;
  // What was refused is not made again when an earlier one is taken back.
  edits.set(
    client,
    all.filter((edit) => edit !== failed),
  );
  for (const { before } of later.toReversed())
    for (const [key, data] of before.entries) client.setQueryData(key, data);
  rollback(client, failed.before);
  for (const edit of later) {
    edit.before = snapshot(client, edit.before.prefixes);
    edit.redo();
  }
  return later.flatMap(({ isOver, before }) => (isOver ? before.prefixes : []));
}

function endEdit(client: QueryClient, edit: Edit) {
  edit.isOver = true;
  const all = edits.get(client) ?? [];
  while (all[0]?.isOver) all.shift();
}

type Keys<V> = readonly QueryKey[] | ((variables: V) => readonly QueryKey[]);
const keysFor = <V>(keys: Keys<V> | undefined, variables: V) =>
  typeof keys === 'function' ? keys(variables) : (keys ?? []);

type Send<T, V> = (variables: V) => Promise<T>;

export interface OptimisticOptions<T, V, E = Error> extends Omit<
  UseMutationOptions<T, E, V>,
  'mutationFn' | 'onMutate' | 'onError' | 'onSuccess' | 'onSettled'
> {
  mutationFn?: Send<T, V>;
  /** The lists that the edit touches: they are put back and read again when the write fails. */
  keys: Keys<V>;
  /** Shows the change at once. */
  apply: (client: QueryClient, variables: V) => void;
  /** Settles the lists with what the server answered. */
  reconcile?: (client: QueryClient, result: T, variables: V) => void;
  /** Read again when the write has ended, well or not. */
  invalidate?: Keys<V>;
  onError?: (error: E, variables: V) => void;
  onSuccess?: (result: T, variables: V) => void;
  onSettled?: (result: T | undefined, error: E | null, variables: V) => void;
}

interface Started {
  edit: Edit;
  resumeReads: () => void;
  meanwhile: ReturnType<typeof readMeanwhile>;
  isSamePerson: () => boolean;
}

/**
 * A mutation that shows its change before it is sent. The edit draws the screen anew, which may hand in
 * another function to send with: each write keeps the one that was current at the tap.
 */
export function optimisticOptions<T, V, E = Error>(
  client: QueryClient,
  options: OptimisticOptions<T, V, E>,
  sendOf: Map<V, Send<T, V>>,
): UseMutationOptions<T, E, V, Started> {
  const { keys, apply, reconcile, invalidate, onError, onSuccess, onSettled, mutationFn, ...rest } = options;
  const readAgain = (prefixes: readonly QueryKey[]) => {
    const each = new Map(prefixes.map((queryKey) => [JSON.stringify(queryKey), queryKey]));
    for (const queryKey of each.values()) void client.invalidateQueries({ queryKey });
  };
  return {
    ...rest,
    ...(mutationFn && { mutationFn: (variables: V) => (sendOf.get(variables) ?? mutationFn)(variables) }),
    async onMutate(variables) {
      if (mutationFn) sendOf.set(variables, mutationFn);
      const isSamePerson = sameAccount();
      const prefixes = keysFor(keys, variables);
      const resumeReads = await pauseReads(client, prefixes);
      const before = snapshot(client, prefixes);
      try {
        apply(client, variables);
      } catch (error) {
        rollback(client, before);
        resumeReads();
        throw error;
      }
      // Most of what lies below the keys stays as it is: a film's address, read for the next lesson, is not asked for twice.
      const changed = before.entries.flatMap(([key, data]) =>
        client.getQueryData(key) === data ? [] : [key],
      );
      const meanwhile = readMeanwhile(client, [...prefixes, ...changed]);
      const edit = { before, redo: () => apply(client, variables), isOver: false };
      edits.set(client, [...(edits.get(client) ?? []), edit]);
      return { edit, resumeReads, meanwhile, isSamePerson };
    },
    onError(error, variables, started) {
      started?.meanwhile.answered();
      // What stood there before must not be put back into the next person's lists.
      if (started && !started.isSamePerson()) return;
      const older = started ? takeBack(client, started.edit) : [];
      readAgain([...keysFor(keys, variables), ...older]);
      onError?.(error, variables);
    },
    onSuccess(result, variables, started) {
      started.meanwhile.answered();
      reconcile?.(client, result, variables);
      started.edit.redo = () => {
        apply(client, variables);
        reconcile?.(client, result, variables);
      };
      onSuccess?.(result, variables);
    },
    onSettled(result, error, variables, started) {
      sendOf.delete(variables);
      if (started) endEdit(client, started.edit);
      readAgain(keysFor(invalidate, variables));
      started?.resumeReads();
      onSettled?.(result, error, variables);
      started?.meanwhile.readAgain();
    },
  };
}

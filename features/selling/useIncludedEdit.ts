import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';

import type { Group } from '@/contract/group';
import type { IncludedGroupPick } from '@/contract/includedGroups';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { showDialog } from '@/core/overlays/dialogs';
import { onTopOf } from '@/core/writes/onTopOf';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

import { includedGroupsKey } from './includedGroups';

/** Someone who types a number of days changes it with every digit. */
const QUIET_MS = 600;

const INCLUDED = '/v1/communities/{communityId}/products/{productId}/included-groups';

interface Wish {
  groups: readonly IncludedGroupPick[];
  backfill: boolean;
  backfillGroupIds?: string[];
  confirmRemoval: boolean;
}

const missingIn = (list: readonly IncludedGroupPick[], other: readonly IncludedGroupPick[]) =>
  list.flatMap(({ groupId }) => (other.some((pick) => pick.groupId === groupId) ? [] : groupId));

const ASKED = { groupIds: [] as string[], buyers: 0 };

const byId = (picks: readonly IncludedGroupPick[]) => ({
  groups: picks.map(({ groupId: id, accessDays }) => ({ id, accessDays })),
});

/** The list as it stands now, with what was changed here: it may have grown since the page was read. */
const changedIn = (
  now: readonly IncludedGroupPick[],
  opened: readonly IncludedGroupPick[],
  typed: readonly IncludedGroupPick[],
) =>
  onTopOf(byId(now), { opened: byId(opened), typed: byId(typed) }).groups.map(
    ({ id: groupId, accessDays }): IncludedGroupPick => ({ groupId, accessDays }),
  );

/** Changes the groups of a product that is on sale: at once on screen, then at the server, which may ask back. */
export function useIncludedEdit(
  communityId: string,
  productId: string,
  all: readonly Pick<Group, 'id' | 'name'>[],
) {
  const words = useStrings().includedEditor;
  const client = useQueryClient();
  const key = includedGroupsKey(communityId, productId);
  const [wanted, setWanted] = useState<readonly IncludedGroupPick[] | null>(null);
  /** Changes when what was typed is given up, so that the rows show the saved lengths again. */
  const [draft, setDraft] = useState(0);
  const newest = useRef<readonly IncludedGroupPick[]>(null);
  /** What the changes that are still to arrive were made to. */
  const base = useRef<readonly IncludedGroupPick[]>(null);
  /** New groups about which earlier buyers were not asked for yet: the next change may come before the question. */
  const unasked = useRef(ASKED);
  const waiting = useRef<{ timer: ReturnType<typeof setTimeout>; send: () => void }>(null);

  const namesOf = (ids: string[] = []) =>
    ids.map((id) => all.find((group) => group.id === id)?.name ?? '').join(', ');

  const giveUp = () => {
    base.current = null;
    setWanted(null);
    setDraft((count) => count + 1);
  };
  const askToRemove = (wish: Wish, buyers: number, name: string) =>
    showDialog({
      title: words.removeTitle(name),
      message: `${words.removeBody(buyers, name)} ${words.removeKeep}`,
      buttons: [
        {
          label: words.remove,
          kind: 'danger',
          onPress: () => write.mutate({ ...wish, confirmRemoval: true }),
        },
        { label: words.keep, kind: 'quiet', onPress: giveUp },
      ],
    });
  const askToBackfill = (wish: Wish, buyers: number, added: string[]) =>
    showDialog({
      title: words.backfillTitle(buyers),
      message: words.backfillBody(namesOf(added)),
      buttons: [
        {
          label: words.backfillYes,
          onPress: () => write.mutate({ ...wish, backfill: true, backfillGroupIds: added }),
        },
        { label: words.backfillNo, kind: 'quiet' },
      ],
    });

  const write = useMutation({
    // One after the other: each carries the whole list.
    scope: { id: key.join('/') },
    // Without a network it fails and says so, instead of waiting unseen.
    networkMode: 'always',
    async mutationFn(wish: Wish) {
      const params = { path: { communityId, productId } };
      const now = await api.GET(INCLUDED, { params });
      if (!now.data) return now;
      const before = now.data.groups;
      const groups = changedIn(before, base.current ?? wish.groups, wish.groups);
      const answer = await api.PUT(INCLUDED, { params, body: { ...wish, groups } });
      return { ...answer, added: missingIn(groups, before), removed: missingIn(before, groups) };
    },
    onSuccess: (answer, wish) => {
      const { data, error } = answer;
      const { added, removed } = 'added' in answer ? answer : {};
      if (data) {
        client.setQueryData(key, { groups: data.groups, startsAt: data.startsAt });
        base.current = wish.groups;
        const ids = [...unasked.current.groupIds, ...(added ?? [])];
        unasked.current = {
          groupIds: ids.filter((id) => data.groups.some(({ groupId }) => groupId === id)),
          buyers: Math.max(unasked.current.buyers, data.earlierBuyers),
        };
      }
      if (wish.groups !== newest.current) return;
      const { code, buyers } = error ?? {};
      if (code === 'included_groups.buyers_lose') return askToRemove(wish, Number(buyers), namesOf(removed));
      if (!data) {
        giveUp();
        return showToast(problem(code, words.errors), { tone: 'failed' });
      }
      base.current = null;
      setWanted(null);
      const about = unasked.current;
      unasked.current = ASKED;
      if (about.buyers && about.groupIds.length) askToBackfill(wish, about.buyers, about.groupIds);
      else showToast(words.saved, { tone: 'done', icon: 'check' });
      return undefined;
    },
  });

  // What was typed last is sent also when the page goes.
  useEffect(
    () => () => {
      if (waiting.current) clearTimeout(waiting.current.timer);
      waiting.current?.send();
    },
    [],
  );
  const change = (groups: IncludedGroupPick[]) => {
    if (!base.current) base.current = client.getQueryData(key)?.groups ?? [];
    newest.current = groups;
    setWanted(groups);
    if (waiting.current) clearTimeout(waiting.current.timer);
    const send = () => {
      waiting.current = null;
      write.mutate({ groups, backfill: false, confirmRemoval: false });
    };
    waiting.current = { timer: setTimeout(send, QUIET_MS), send };
  };
  return { wanted, draft, change };
}

function problem(code: string | undefined, texts: { sebi: string; notAllowed: string; generic: string }) {
  if (code === 'included_groups.sebi_required') return texts.sebi;
  return code === 'included_groups.not_allowed' ? texts.notAllowed : texts.generic;
}

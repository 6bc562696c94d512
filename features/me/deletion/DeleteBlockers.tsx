/*
 * Shows what still keeps the account from being deleted, each item with a way to the page where it
 * can be finished. The list comes from the same query as the delete page, and a blocker's kind
 * picks its tile, its words and its destination. Rows carry only a key, so a press looks the
 * blocker up again before moving on. Once nothing is left, the page offers the way back to
 * deleting the account.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { DeletionBlocker } from '@/contract/leaving';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { blockersQuery } from '@/core/queries/me';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { Blocks } from '@/kit/page/Blocks';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import {
  type BlockerRow,
  MeSet21Card as MoneyStillMoving,
  MeSet21Card2 as WhatToFinish,
  MeSet21Header as DeleteHeader,
  MeSet21Note as CreatorsNote,
} from './MeSet21';

/**
 * Indexed by the blocker's kind, so a new kind needs an entry here as well as in placeOf and in
 * the strings.
 */
const TILES = {
  plan: { k: 'tile', icon: 'card', tone: 'gold' },
  work: { k: 'tile', icon: 'box', tone: 'blue' },
  dispute: { k: 'tile', icon: 'alert', tone: 'red' },
  owed: { k: 'tile', icon: 'box', tone: 'violet' },
  order: { k: 'tile', icon: 'box', tone: 'violet' },
  report: { k: 'tile', icon: 'file', tone: 'violet' },
  call: { k: 'tile', icon: 'phone', tone: 'violet' },
  event: { k: 'tile', icon: 'ticket', tone: 'violet' },
  batch: { k: 'tile', icon: 'cal', tone: 'violet' },
  program: { k: 'tile', icon: 'cal', tone: 'violet' },
  review: { k: 'tile', icon: 'file', tone: 'violet' },
  time: { k: 'tile', icon: 'clock', tone: 'violet' },
  earned: { k: 'tile', icon: 'rupee', tone: 'green' },
} as const;

function placeOf({ kind, communityId, targetId }: DeletionBlocker) {
  // Plans come first because their pages lie outside any community: targetId 'pro' leads to
  // /growth/plan, while 't9' leads to /subscriptions/t9.
  if (kind === 'plan') return toHref(targetId === 'pro' ? '/growth/plan' : `/subscriptions/${targetId}`);
  // Kinds whose entry has no targetId open a general page, where the person has to find the item
  // themselves.
  const page = {
    work: `work/${targetId}`,
    dispute: `work/${targetId}`,
    owed: `work/${targetId}`,
    order: `market/manage/orders/${targetId}`,
    report: `consult/reports/${targetId}`,
    call: 'events/manage/bookings',
    event: `events/manage/${targetId}`,
    batch: `batches/${targetId}/manage`,
    program: 'orders',
    review: `tasks/${targetId}`,
    time: 'orders',
    earned: 'earnings/account',
  }[kind];
  // For kind 'work' with communityId 'c1' and targetId 't9' this gives /community/c1/work/t9.
  return toHref(`/community/${communityId}/${page}`);
}

/** What has to be finished before the account can go, each with the way to its end. */
export function DeleteBlockers() {
  useAccountTheme();
  const router = useRouter();
  const { me, shell } = useStrings();
  const words = me.leaving;
  // Whoever comes back from finishing something finds it gone.
  const query = useQuery({
    ...blockersQuery(),
    refetchOnMount: 'always',
    subscribed: useScreenFocused(),
  });
  // The communities this person created; their names head the note for creators, which is left out
  // when there are none.
  const run = useMyCommunities().all.filter(({ role }) => role === 'creator');
  // The defaults cover the time before data arrives; the empty list then leads to ListState, which
  // is given the query and so can tell loading from nothing left.
  const { blockers = [], total = 0, done = 0 } = query.data ?? {};
  // Serves both the row and its button. The key is the targetId set on the row, and a press does
  // nothing if that blocker is no longer in the list.
  const open = ({ key }: BlockerRow) => {
    const blocker = blockers.find(({ targetId }) => targetId === key);
    if (blocker) router.push(placeOf(blocker));
  };
  // Uses replace, so going back from the delete page does not return to this empty list.
  const empty = (
    <EmptyState
      kitIcon="check"
      title={words.nothing}
      body={words.nothingBody}
      action={words.goOn}
      onAction={() => router.replace(toHref('/(app)/delete-account'))}
    />
  );
  // Each row's meta skips what adds nothing: a detail equal to the title is dropped, and so is an
  // amount of 0 or none, which can leave the words for the kind alone. Only a plan's action is
  // drawn as primary.
  return (
    <Screen
      style={{ paddingTop: 14 }}
      bar={
        <DeleteHeader
          subPart={shell.me.settings}
          onBack={() => goBack(router, toHref('/(app)/delete-account'))}
        />
      }
    >
      {blockers.length === 0 ? (
        <ListState query={query} empty={empty} />
      ) : (
        <Blocks>
          <MoneyStillMoving t17={words.blocked(blockers.length)} spanPart={words.doneOf(done, total)} />
          <WhatToFinish
            rows1={blockers.map(({ kind, title, detail, paise, targetId }) => ({
              key: targetId,
              text: title,
              meta: [words.kinds[kind], detail !== title && detail, paise && rupees(paise)]
                .filter(Boolean)
                .join(' · '),
              lead: TILES[kind],
              action: { label: words.actions[kind], primary: kind === 'plan' },
            }))}
            onOpen={open}
            onAction={open}
          />
          {run.length > 0 ? (
            <Stack>
              <SectionLabel text={words.youRun(run.map(({ name }) => name).join(', '))} />
              <CreatorsNote />
            </Stack>
          ) : null}
        </Blocks>
      )}
    </Screen>
  );
}

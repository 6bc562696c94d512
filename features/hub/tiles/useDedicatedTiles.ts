/*
 * Gathers the hub's tiles beside the five main places into one list of fixed order.
 * useDedicatedTiles reads each feature through its own hook or query, builds the entries with tile
 * and counted, and filters out those that gave false, because a read has not answered or a
 * condition does not hold. Being in the list does not yet mean being seen: showsTile in
 * hubRowRules.ts decides that from show, count and the niche.
 */
import { useQuery } from '@tanstack/react-query';

import type { NicheKey } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { dmSettingsQuery } from '@/core/queries/dmSettings';
import { shoppingListQuery } from '@/core/queries/nichePosts';
import { programListQuery } from '@/core/queries/programReads';
import { tasksQuery } from '@/core/queries/tasks';
import { tournamentsQuery } from '@/core/queries/tournaments';
import { workMenuQuery } from '@/core/queries/work';
import { useAlertKinds } from '@/features/alertPosts/alertKinds';
import { usePicksCount } from '@/features/market/picks/usePicksCount';
import { useMastermindDoor } from '@/features/niche/useMastermindDoor';
import { hubTileOf } from '@/shell/niche/HubPlaceKey';
import { hubPlaceHref } from '@/shell/niche/hubPlaceHref';
import { useNicheHas, useNicheHubLabels } from '@/shell/niche/nicheHub';
import { usePreset } from '@/shell/niche/usePreset';
import { toHref } from '@/shell/toHref';

import type { MarkedPlace } from '../cards/placeLooks';
import { isHubSection } from '../isHubSection';
import { openSection } from '../openSection';
import { useBatchesHubTile } from './useBatchesHubTile';
import { useHubAlertsRow } from './useHubAlertsRow';
import { useHubConsultRow } from './useHubConsultRow';
import { useHubLiveTile } from './useHubLiveTile';
import { useHubTestsTile } from './useHubTestsTile';

/** A place beside the five main ones, which a feature of its own fills. */
export interface DedicatedTile {
  key: MarkedPlace;
  label: string;
  /** Null for a place that is open, but holds nothing to count. */
  count: number | null;
  line: string;
  /**
   * Left out, it lets showsTile decide: a member then needs a count above zero or a niche that
   * features the place, while a creator is not held back by this flag.
   */
  show?: boolean;
  onPress: () => void;
}

/** Those whose reads have answered. */
export function useDedicatedTiles(communityId: string, creator: boolean, niche: NicheKey | null | undefined) {
  const router = useWarmRouter();
  const { hub } = useStrings();
  const labelOf = useNicheHubLabels(niche);
  const alertsTitle = useAlertKinds(communityId).title;
  const alerts = useHubAlertsRow(communityId, creator);
  const consult = useHubConsultRow(communityId, creator, niche, useNicheHas(niche)('consult'));
  const live = useHubLiveTile(communityId, creator);
  const batches = useBatchesHubTile(communityId, creator);
  const tests = useHubTestsTile(communityId, creator);
  const programs = useQuery(programListQuery(communityId)).data?.length;
  const tasks = useQuery(tasksQuery(communityId)).data?.length;
  const tournaments = useQuery(tournamentsQuery(communityId)).data?.length;
  const menu = useQuery(workMenuQuery(communityId)).data;
  const picks = usePicksCount(communityId, niche);
  // A creator does not fetch these settings. The disabled query is not loading either, so the
  // creator's ask tile does not wait for it.
  const writing = useQuery({ ...dmSettingsQuery(communityId), enabled: !creator });
  // Missing settings count as taking questions. For a member that matters after a failed read: the
  // tile is then in the list, but its show flag is false.
  const takesQuestions = !writing.data || writing.data.freeEnabled || writing.data.priorityEnabled;
  const hubOrder = usePreset(niche)?.hubOrder ?? [];
  // True when an entry of the preset's order maps to this place; without a preset the order is
  // empty and nothing is listed.
  const lists = (place: MarkedPlace) => hubOrder.some((key) => hubTileOf(key) === place);
  const mastermind = useMastermindDoor(communityId, creator, lists('mastermind'));
  // An unanswered read looks like an empty list, and both leave the shopping tile out.
  const toBuy = useQuery(shoppingListQuery(communityId)).data ?? [];

  // Gives back a handler, so nothing opens until the press. Hub sections go through openSection,
  // where only tasks takes its niche name along; other places get their address from hubPlaceHref.
  const opens = (key: MarkedPlace) => () =>
    isHubSection(key)
      ? openSection(communityId, key, key === 'tasks' ? labelOf(key) : null)
      : router.push(toHref(hubPlaceHref(key, communityId, creator, labelOf(key))));
  // The rest is spread last, so an entry can replace the default label or press, as alerts does
  // with its title and live with its own way to open.
  const tile = (
    key: keyof typeof hub.tiles & MarkedPlace,
    rest: Partial<DedicatedTile> & Pick<DedicatedTile, 'count' | 'line'>,
  ): DedicatedTile => ({
    key,
    label: hub.tiles[key],
    onPress: opens(key),
    ...rest,
  });
  // Tests for undefined and not for falsy: a count of 0 is an answer and keeps its tile, while an
  // unanswered read gives false and drops out.
  const counted = (key: keyof typeof hub.counts, count: number | undefined) =>
    count !== undefined && tile(key, { count, line: hub.counts[key](count) });

  // The order here is the order of the result. A count of null marks a place that is open with
  // nothing to count, and 0 one that is empty. Made to order uses both: offered with 3 styles
  // gives 3, offered with none gives null, and not offered gives 0 whatever the styles.
  return [
    live.ready && tile('live', { count: live.count, line: live.line, show: live.show, onPress: live.open }),
    alerts.ready &&
      tile('alerts', { label: alertsTitle, count: alerts.open, line: alerts.line, show: alerts.show }),
    consult.show &&
      tile('consult', {
        ...(consult.reviews && { label: hub.tiles.reviews }),
        count: consult.offered ? null : 0,
        line: consult.line,
        show: true,
      }),
    batches.ready &&
      tile('batches', {
        count: batches.count,
        line: batches.line,
        show: batches.show,
        onPress: batches.open,
      }),
    counted('programs', programs),
    tests.ready && tile('tests', { count: tests.count, line: tests.line, show: tests.show }),
    counted('tasks', tasks),
    counted('tournaments', tournaments),
    menu !== undefined &&
      tile('made_to_order', {
        count: menu.offered ? menu.styleCount || null : 0,
        line: menu.styleCount ? hub.counts.made_to_order(menu.styleCount) : hub.madeToOrderLine,
        show: creator || menu.offered,
      }),
    counted('picks', picks),
    mastermind.show &&
      tile('mastermind', {
        count: mastermind.group ? null : 0,
        line: mastermind.line,
        onPress: mastermind.open,
      }),
    toBuy.length > 0 &&
      tile('shopping', {
        count: toBuy.length,
        line: hub.counts.shopping(toBuy.filter(({ checked }) => !checked).length),
        show: true,
        // The count takes in the whole list, while the line counts only what is not yet checked:
        // of 5 things with 2 checked, the count is 5 and the line speaks of 3.
        onPress: () => router.push(toHref(`/community/${communityId}/shopping-list`)),
      }),
    lists('horoscope') &&
      tile('horoscope', {
        count: null,
        line: hub.horoscopeLine,
        show: true,
        // This tile waits for no read of its own; the niche's listing alone brings it in.
        onPress: () => router.push(toHref(`/community/${communityId}/horoscope`)),
      }),
    takesQuestions &&
      !writing.isLoading &&
      tile('ask', {
        count: null,
        line: creator ? hub.askLineCreator : hub.askLine,
        // Where questions are paid for, members find them in every niche.
        show: creator || writing.data?.priorityEnabled === true,
      }),
  ].filter((each) => each !== false);
}

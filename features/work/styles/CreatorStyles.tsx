/*
 * Shows a creator's styles with the rules for taking orders, from two queries: the styles list and
 * the work menu. Each result is turned into rows whose keys the handlers read back to choose a
 * page or find a style. Switching orders on saves at once, while switching them off opens the
 * settings page, where a break can be dated. The open state holds the style whose actions are
 * showing, and null closes them.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { WorkMenu, WorkStyle } from '@/contract/work';
import { feeBpsFor } from '@/core/format/fees';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { planQuery } from '@/core/queries/me';
import { workMenuQuery, workStylesQuery } from '@/core/queries/work';
import { useMutation } from '@/core/writes/useMutation';
import { ManagePage } from '@/features/studio/ManagePage';
import { useCannotSellYet } from '@/features/selling/sellGate';
import { KitTile } from '@/kit/cards/KitTile';
import type { RowItem } from '@/kit/design/RowItem';
import { showToast } from '@/kit/dialogs/showToast';
import { Blocks } from '@/kit/page/Blocks';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { toHref } from '@/shell/toHref';
import type { Strings } from '@/strings/stringsFor';

import { SampleImage } from '../pieces/SampleImage';
import { stylePrice } from '../stylePrice';
import { dayLabel } from '../workDays';
import { pct } from '../workMoney';
import {
  ManageSell24Card as OrdersAndRules,
  ManageSell24Note as FeeNote,
  ManageSell24Section1 as YourStyles,
} from './ManageSell24';
import { changeWorkSettings, showSavedSettings } from './styleCalls';
import { StyleActions } from './StyleActions';
import { VerifyFirstNote } from './VerifyFirstNote';

interface CreatorStylesProps {
  communityId: string;
  communityName: string;
  onBack: () => void;
}

/** What a creator makes to order, and whether orders are taken. */
export function CreatorStyles({ communityId, communityName, onBack }: CreatorStylesProps) {
  const router = useRouter();
  const client = useQueryClient();
  const strings = useStrings();
  const cannotSell = useCannotSellYet(communityId);
  const { work, convMarketSell } = strings;
  const words = work.styles;
  const list = useQuery(workStylesQuery(communityId));
  // Empty until the query has data, so a length of 0 alone does not mean there are no styles.
  // ListState gets the query itself for that reason.
  const styles = list.data?.styles ?? [];
  const menu = useQuery(workMenuQuery(communityId)).data;
  const may = useMay(communityId);
  // Decides whether the orders row appears above the rules; the rules themselves do not depend on
  // it.
  const answers = may('orders.manage');
  // The fee follows from the creator's plan, which the team does not know.
  const plan = useQuery({ ...planQuery(), enabled: may('creator') }).data;
  // Null marks someone without the 'creator' permission and hides the fee note. A fee of 0 is not
  // null, so it would still be shown.
  const feeBps = may('creator') ? feeBpsFor(plan, 'work') : null;
  const [open, setOpen] = useState<WorkStyle | null>(null);
  const go = (page: string) => router.push(toHref(`/community/${communityId}/${page}`));
  // Without an id the address has no styleId, which the edit screen takes as a new style.
  const edit = (styleId?: string) =>
    go(styleId ? `made-to-order/edit?styleId=${styleId}` : 'made-to-order/edit');
  // Sends awayUntil alone, so the other settings stay out of this call. The toast does not wait
  // for showSavedSettings.
  const goOn = useMutation({
    mutationFn: () => changeWorkSettings(communityId, { awayUntil: null }),
    async onSuccess(saved) {
      showToast(words.backNow, { icon: 'check' });
      await showSavedSettings(client, communityId, saved);
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });

  const orders: RowItem = {
    key: 'orders',
    text: words.orders,
    lead: { k: 'tile', icon: 'box', tone: 'blue' },
    chevron: true,
  };
  // Stays empty until the menu arrives, so the switch is not drawn in a guessed position. The
  // switch follows away alone: with a full month or a missing verification it still reads as on,
  // and its meta line tells what orders wait for.
  const rules: RowItem[] = menu
    ? [
        {
          key: 'taking',
          text: words.taking,
          meta: takingLine(menu, cannotSell, words),
          lead: { k: 'tile', icon: 'bag', tone: 'green' },
          toggle: !menu.away,
        },
        {
          key: 'limit',
          text: words.limit,
          meta: menu.slots ? words.limitLine(menu.slots.all, menu.slots.left) : words.limitNone,
          lead: { k: 'tile', icon: 'cal', tone: 'gold' },
          action: { label: words.change },
        },
      ]
    : [];
  return (
    <ManagePage
      subtitle={communityName && `${strings.final1121Manage.sections.sell} · ${communityName}`}
      communityId={communityId}
      purpose={convMarketSell.manageSell24.purposeStylesMembersCan}
      onBack={onBack}
    >
      <Blocks>
        <VerifyFirstNote show={cannotSell} />
        <OrdersAndRules
          rows1={answers ? [orders, ...rules] : rules}
          onOpen={({ key }) => go(key === 'orders' ? 'work' : 'work/settings')}
          onAction={() => go('work/settings')}
          onToggle={(_, takes) => (takes ? goOn.mutate() : go('work/settings'))}
        />
        <YourStyles
          yourStylesTitle={words.count(styles.length)}
          yourStyles={styles.map((style) => styleRow(style, strings))}
          onNewStyleYourStyles={() => edit()}
          onOpen={({ key }) => edit(key)}
          onAction={({ key }) => setOpen(styles.find(({ id }) => id === key) ?? null)}
        />
        {styles.length > 0 ? null : (
          <ListState
            query={list}
            empty={<EmptyState kitIcon="pen" title={words.none} body={words.noneBody} />}
          />
        )}
        {feeBps === null ? null : <FeeNote feePart={pct(feeBps)} />}
      </Blocks>
      <StyleActions communityId={communityId} style={open} onClose={() => setOpen(null)} onEdit={edit} />
    </ManagePage>
  );
}

/** Whether members can order, or what it waits for. */
function takingLine(
  { away, offered, slots }: WorkMenu,
  cannotSell: boolean,
  words: Strings['work']['styles'],
) {
  // The first match wins, so the order is a ranking: a break hides every other cause, and a full
  // month is named only when nothing else stands in the way. With no slots object there is no
  // limit, and undefined is not 0, so the last line gives takingOn.
  if (away) return words.awayUntil(dayLabel(away.until));
  if (cannotSell) return words.takingVerified;
  if (!offered) return words.takingFirst;
  return slots?.left === 0 ? words.takingFull : words.takingOn;
}

/**
 * The key must stay the style's id, because CreatorStyles uses it both to open the edit page and
 * to find the style for its actions.
 */
function styleRow(style: WorkStyle, strings: Strings): RowItem {
  const words = strings.work.styles;
  // The first sample is the cover; an empty list leaves this undefined and the icon tile is drawn
  // instead.
  const [cover] = style.sampleAssetIds;
  // Hidden outranks paused: a style that is both inactive and hidden counts as not paused, so it
  // keeps the line that says why it is hidden and its action button.
  const isPaused = !style.active && !style.hidden;
  // Falsy when the style is not hidden, and filter(Boolean) then drops it, so the meta line gets
  // no stray separator.
  const hidden =
    style.hidden && (style.hidden.reason ? words.hiddenBy(style.hidden.reason) : words.hiddenNoReason);
  return {
    key: style.id,
    text: words.styleTitle(style.name, stylePrice(strings, style)),
    meta: isPaused
      ? strings.modMarketSell.pausedMeta(style.readyDays)
      : [words.styleMeta(style.readyDays, style.revisions), hidden].filter(Boolean).join(' · '),
    leadNode: cover ? (
      <SampleImage id={cover} w={80} style={{ width: 40, height: 40 }} />
    ) : (
      <KitTile icon="image" art="orange" size={40} />
    ),
    ...(!isPaused && { action: { label: words.more } }),
  };
}

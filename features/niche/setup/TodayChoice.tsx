/*
 * Lets a community choose the card at the top of its page, as a group of radio tiles. The likely
 * cards are shown at once and the rest are tucked under more options. A press on a tile sends the
 * save straight away, without a button, and a failure is told in a toast.
 */
import { View } from 'react-native';

import type { HomeWidgetKind, NicheKey } from '@/contract/niche';
import { useErrorText } from '@/core/api/useErrorText';
import { useSaveCommunity } from '@/core/communities/useSaveCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { SelectTile } from '@/kit/choices/SelectTile';
import { showToast } from '@/kit/dialogs/showToast';
import { MoreOptions } from '@/kit/forms/MoreOptions';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { usePreset } from '@/shell/niche/usePreset';

import { useHomeWidgetChoice } from '../widgets/useHomeWidget';
import { WIDGET_SPEC } from '../widgets/widgetSpec';

/** Elsewhere these show just any event: only the topics whose card they are fill them. */
const OWN_TOPIC_ONLY: readonly HomeWidgetKind[] = ['batch_attendance', 'cohort_week'];

/** The card that members see at the top of the community. A choice holds at once. */
export function TodayChoice({ communityId, niche }: { communityId: string; niche: NicheKey | null }) {
  const { common, p17Settings } = useStrings();
  const words = p17Settings.today;
  const explain = useErrorText();
  // The card that comes with the topic, or null without a topic or a preset.
  const usual = usePreset(niche)?.homeWidget ?? null;
  // A stored 'none' is a real choice and stays; only a missing one falls through to the topic's
  // card.
  const choice = useHomeWidgetChoice(communityId) ?? usual ?? 'none';
  const save = useSaveCommunity(communityId);
  // The set drops repeats and keeps the order of entry. If the usual card and the choice are both
  // 'next_live', two tiles remain: 'next_live' and 'none'.
  const kinds = new Set<HomeWidgetKind | 'none'>(
    [usual, 'next_live' as const, choice, 'none' as const].filter((kind) => kind !== null),
  );
  // A card bound to its own topic is missing here, yet it still appears above when it is the usual
  // one or already chosen.
  const others = (Object.keys(WIDGET_SPEC) as HomeWidgetKind[]).filter(
    (kind) => !kinds.has(kind) && !OWN_TOPIC_ONLY.includes(kind),
  );
  const wordsOf = (kind: HomeWidgetKind | 'none') =>
    kind === 'none' ? { title: words.none, meta: words.noneMeta } : words.kit[kind];
  const tile = (kind: HomeWidgetKind | 'none') => (
    <SelectTile
      key={kind}
      selected={kind === choice}
      title={wordsOf(kind).title}
      subtitle={wordsOf(kind).meta}
      trailing={kind === usual ? words.kitTag : null}
      onPress={() => {
        // Pressing the chosen tile saves nothing. The usual card is stored as null and not by
        // name, so the community goes on following its topic if that changes.
        if (kind === choice) return;
        save.mutate(
          { homeWidget: kind === usual ? null : kind },
          { onError: (error) => showToast(explain(error), { tone: 'failed' }) },
        );
      }}
    />
  );
  return (
    <View>
      <SectionLabel text={words.head} sub={words.note} />
      <View role="radiogroup" aria-label={words.head} style={{ gap: 8 }}>
        {[...kinds].map(tile)}
        <MoreOptions title={common.more}>
          <View style={{ gap: 8 }}>{others.map(tile)}</View>
        </MoreOptions>
      </View>
    </View>
  );
}

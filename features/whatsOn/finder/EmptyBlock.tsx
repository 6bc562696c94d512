/*
 * Shows what to do when the chosen filters match nothing. It runs the same filters again over the
 * whole week; that result decides the button of the empty state and supplies one card to suggest.
 * Below it, a switch follows the topic by saving the user's preferences. Opening, reminding and
 * widening the filters go back to the parent through callbacks, except that a card the user may
 * enter directly is pushed on the router.
 */
import { useInfiniteQuery, useQuery } from '@tanstack/react-query';
import type { Href } from 'expo-router';
import { StyleSheet } from 'react-native';

import type { NicheKey } from '@/contract/niche';
import type { WhatsOnCard, WhatsOnFilters } from '@/contract/whatsOn';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { prefsQuery } from '@/core/queries/whatsOn';
import { mergePages, whatsOnFeedQuery } from '@/core/queries/whatsOnFeed';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Toggle } from '@/kit/choices/Toggle';
import { showToast } from '@/kit/dialogs/showToast';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { byCode } from '@/strings/byCode';

import { EventAvatar } from '../cards/EventRow';
import { useCanRemind } from '../cards/useCanRemind';
import { useSavePrefs } from '../data/useSavePrefs';
import { itemHref } from '../itemHref';

/**
 * Partial on purpose of the type: a niche without an entry falls back to the calendar icon where
 * this is read.
 */
const TOPIC_ICON: Partial<Record<NicheKey, KitIconName>> = {
  trading_finance: 'chart',
  exam_prep: 'book',
  fitness: 'dumbbell',
  careers: 'briefcase',
  wellness: 'sun',
  cooking: 'utensils',
  travel: 'plane',
  lifestyle_fashion: 'bag',
  gadgets_tech: 'devices',
  spiritual_astrology: 'moon',
  music_dance: 'music',
  languages: 'globe',
  coding_skills: 'code',
  arts_crafts: 'palette',
  gaming: 'game',
  sports: 'trophy',
  health_nutrition: 'heart',
  ai_tools: 'ai',
};

/** The switch sends the whole record, so it waits until that has been read. */
export function FollowRow({ f, topic }: { f: WhatsOnFilters; topic: string }) {
  // The switch acts on the first topic of the filters; `topic` is just its wording for the row.
  const words = useStrings().whatsOn;
  const explain = useErrorText();
  const prefs = useQuery(prefsQuery());
  const save = useSavePrefs();
  const [key] = f.topics;
  // While a save is running, the values being sent are shown, so the switch moves at once. After
  // that it goes back to what the query holds.
  const saved = save.isPending ? save.variables : prefs.data;
  const follow = async (on: boolean) => {
    // Reads the record again right before writing. The save carries the city and the full list of
    // topics, so building it from an old copy would undo changes made elsewhere in the meantime.
    const { data, error } = await prefs.refetch();
    if (error) return showToast(explain(error), { tone: 'failed' });
    if (!data || !key) return undefined;
    // The key is taken out first in both directions, so switching on can't store it twice: with
    // fitness and travel saved, following travel sends fitness, travel again.
    const others = data.topics.filter((each) => each !== key);
    // A saved city is kept. Only without one does the city of the current filter go along;
    // 'online' or no place sends null.
    const city = data.city ?? (f.where && f.where !== 'online' ? f.where.city : null);
    return save.mutate(
      { city, topics: on ? [...others, key] : others },
      { onError: (failure) => showToast(explain(failure), { tone: 'failed' }) },
    );
  };
  // Shown as on just when the filters hold exactly one topic and it is saved; with several topics
  // the switch reads as off.
  const following = f.topics.length === 1 && !!saved?.topics.some((each) => each === key);
  return (
    <Row
      leading={<KitTile icon="bell" size={32} />}
      title={words.follow(topic)}
      meta={words.followMeta}
      right={
        <Toggle
          accessibilityLabel={words.follow(topic)}
          value={following}
          disabled={prefs.isFetching || save.isPending}
          onValueChange={(on) => void follow(on)}
        />
      }
    />
  );
}

/**
 * `onWeek` and `onEverything` share one button: the first is used when the week has a total above
 * zero, the second otherwise, which includes the time before the week has loaded.
 */
interface EmptyBlockProps {
  f: WhatsOnFilters;
  topic: string | null;
  onWeek: () => void;
  onEverything: () => void;
  onOpen: (card: WhatsOnCard) => void;
  onRemind: (card: WhatsOnCard) => void;
}

/** Nothing matches: what the week has instead, and how to hear of what comes. */
export function EmptyBlock({ f, topic, onWeek, onEverything, onOpen, onRemind }: EmptyBlockProps) {
  const words = useStrings().whatsOn;
  // Keeps topic, place, price and type but widens the time to this week at any hour, so the
  // suggestion still fits the other choices.
  const week = mergePages(useInfiniteQuery(whatsOnFeedQuery({ ...f, when: 'this_week', time: 'any' })).data);
  // First card of the first group, or undefined if the week is empty or not loaded. `useCanRemind`
  // is called with it either way, because hooks must run on every render.
  const next = week?.groups[0]?.items[0];
  const canRemind = useCanRemind(next);
  const router = useWarmRouter();
  // Three filter values have other names in `whenWords`, so 'this_week' is looked up as 'week'.
  // Values without a mapping are used as they are.
  const when = byCode({ this_week: 'week', next_week: 'next', all: 'any' }, f.when) ?? f.when;
  return (
    <>
      <EmptyState
        kitIcon={(f.topics[0] && TOPIC_ICON[f.topics[0]]) ?? 'cal'}
        title={words.emptyTitle(byCode(words.whenWords, when) ?? '', topic)}
        body={topic ? words.emptyBodyTopic(topic) : words.emptyBody}
        action={week?.total ? words.seeWeek(week.total) : words.seeEverything}
        actionVariant="secondary"
        onAction={week?.total ? onWeek : onEverything}
      />
      {(topic || next) && (
        <Card kind="list" divided style={styles.below}>
          {topic && <FollowRow f={f} topic={topic} />}
          {next && (
            <Row
              leading={<EventAvatar card={next} size={32} />}
              title={next.title}
              meta={next.community.name}
              right={
                canRemind && (
                  <Button
                    variant="mini"
                    title={next.reminded ? words.reminderOn : words.remindMe}
                    onPress={() => onRemind(next)}
                  />
                )
              }
              // Its own page is closed to whoever is outside its community or group.
              onPress={() =>
                next.community.joined && !next.access.group
                  ? router.push(itemHref(next) as Href)
                  : onOpen(next)
              }
            />
          )}
        </Card>
      )}
    </>
  );
}

const styles = StyleSheet.create({ below: { marginTop: 12 } });

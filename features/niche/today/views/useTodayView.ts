/*
 * Chooses the view of the day's card for one widget kind. The hooks all run first, above the first
 * return, and some are switched on only for the kind or source that needs them. Then the cases are
 * tried in a fixed order: market note, next class, horoscope, and last the widget item, either
 * dressed or plain. A case without its data mostly falls through to the next, so moving one
 * changes which view wins.
 */
import { useQuery } from '@tanstack/react-query';

import type { GroupMessage } from '@/contract/groupMessage';
import type { HomeWidgetKind, NicheKey } from '@/contract/niche';
import { useCommunity } from '@/core/communities/useCommunity';
import { dotted } from '@/core/format/dotted';
import { firstName } from '@/core/format/firstName';
import { useLocale } from '@/core/locale/useLocale';
import { postLine } from '@/core/posts/postLine';
import { latestAlertQuery } from '@/core/queries/alertPosts';
import { consultSettingsQuery } from '@/core/queries/consults';

import { linesOf } from '../../posts/linesOf';
import { type ItemScene } from '../../widgets/sources/ItemScene';
import { pickPost } from '../../widgets/sources/pickPost';
import { usePosts } from '../../widgets/sources/usePosts';
import { useBatchWidget } from '../../widgets/useBatchWidget';
import { useWidgetItem } from '../../widgets/useWidgetItem';
import { classView } from './classView';
import { dressedView, isDressedKind } from './dressedView';
import { horoscopeView } from './horoscopeView';
import { marketView } from './marketView';
import { plainView } from './plainView';
import { sinceWords } from './sinceWords';
import type { TodayView } from './TodayView';

/** "Rohan, last night: Revise chapter 4." */
function postNote(post: GroupMessage, { now, strings }: ItemScene) {
  // An author without a display name goes by the alias. Only the first line of the post is quoted.
  const name = firstName(post.author.displayName ?? post.author.alias);
  const since = sinceWords(post.publishedAt ?? post.createdAt, now, strings.widgetCard.since);
  return { lead: `${name}, ${since}:`, text: linesOf(postLine(post))[0] ?? '' };
}

/** The card of the day of one kind; null while there is nothing to show. */
export function useTodayView(
  communityId: string,
  niche: NicheKey | null,
  kind: HomeWidgetKind,
): TodayView | null {
  const locale = useLocale();
  const dressed = isDressedKind(kind, niche);
  const { item, found, scene } = useWidgetItem(communityId, kind);
  const creatorName = useCommunity(communityId).data?.creatorName;
  const marketNote = useQuery(latestAlertQuery(communityId, 'market_note', kind === 'market_status')).data;
  const consults = useQuery({
    ...consultSettingsQuery(communityId),
    enabled: found?.source === 'horoscope',
  }).data;
  const batch = useBatchWidget(dressed && kind === 'next_class' ? communityId : null);
  const posts = usePosts(communityId, found?.source === 'exam').posts.data;

  if (kind === 'market_status') {
    // Undefined means not loaded: returning here keeps the item's card from showing first and
    // being replaced a moment later. A community without a market note gives null instead and goes
    // on to the cases below.
    if (marketNote === undefined || creatorName === undefined) return null;
    if (marketNote?.marketNote) return marketView(marketNote, marketNote.marketNote, creatorName, scene);
  }
  if (batch?.nextSession) return classView(batch, batch.nextSession, locale, scene);
  if (found?.source === 'horoscope') {
    // The creator's name is handed over only if consults are enabled and the chat rate is above 0.
    // Until the settings have loaded, the reading goes out without it.
    const sells = consults?.enabled && consults.chatRatePaise > 0;
    return horoscopeView(found.reading, sells ? firstName(creatorName) : null, scene);
  }
  if (!item) return null;

  const kick = item.caption ?? scene.strings.widgetCard.captions[kind];
  if (!dressed || !found) {
    // The sheet has no lists: steps and meals stand in one line.
    const listed = item.steps ?? item.rows?.map(({ label, text }) => `${label}: ${text}`);
    // The joined list replaces the item's own sub, and steps win over rows. A row with the label
    // "Lunch" and the text "Rice" becomes "Lunch: Rice".
    return plainView(listed ? { ...item, sub: dotted(...listed) } : item, kick);
  }
  const view = dressedView(found, item, kick, scene);
  // Falsy for other sources and while the posts load; the view then goes out without a note.
  const post = found.source === 'exam' && posts && pickPost([posts], kind, scene.now);
  return post ? { ...view, note: postNote(post, scene) } : view;
}

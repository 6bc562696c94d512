/*
 * Tells what a link to something in a community shows: for each kind, `shareItems` is given a
 * function that finds the thing by id and describes it as a card, or gives `undefined` when this
 * person may not see it. The functions are registered when the module loads. `me` is missing for a
 * visitor who is not signed in, so each kind that depends on the person has to do without one. The
 * cards start from `item`, and fields spread or written after it, such as a price or `OVER`, win
 * over its own.
 */
import { dayAndClock } from '../frame/timeWords';
import { asWritten, type Both, inOneText } from '../frame/words';
import { giveawaysOf } from '../giveaways/storedGiveaways';
import { feeToJoin } from '../batches/fees';
import { hasEnded } from '../batches/months';
import { batchesOf, hasSeat, placesOf, type StoredBatch, takesPlace } from '../batches/storedBatches';
import { consultOfferOf, PAISE_PER_CREDIT, reportTypesOf } from '../consults/storedConsults';
import { hasCome } from '../frame/indiaDays';
import { hasBought } from '../money/bought';
import { isBought, isOffered, priceToGet } from '../programs/programView';
import { programsOf } from '../programs/storedPrograms';
import { tasksOf } from '../tasks/storedTasks';
import { seriesOf } from '../tests/storedTests';
import { tournamentsOf } from '../tournaments/storedTournaments';
import { isEnterable } from '../tournaments/tournaments';
import { playersIn, squadsIn } from '../tournaments/tournamentView';
import { challengesOf, isUnderWay } from '../challenges/storedChallenges';
import { FULL, OVER, shareItems } from './sharedItems';
import { isLiveOver, liveSessionsOf, mayWatch } from '../video/storedLive';
import { isOut, maySeeReel, reelsOf } from '../video/storedReels';
import { offeredStyles } from '../work/storedWork';
import { isBanned, isStaff, mayRead, membershipOf } from '../world/access';

const withId = <Thing extends { id: string }>(things: Thing[], id: string) =>
  things.find((each) => each.id === id);

/**
 * `imageKey` is null unless the caller sets it after the spread; set before, it would be
 * overwritten.
 */
const item = (
  id: string,
  cardKindLabel: string,
  title: string | Both,
  path: string,
  subtitle: string | Both | null = null,
) => ({
  id,
  title,
  subtitle,
  cardKindLabel,
  imageKey: null,
  path,
});

/** Whoever is not in the community yet reads here whether they can come. */
function nextClassAnd(description: string | null, { classes, capacity, places }: StoredBatch) {
  // `null` means no limit, while 0 is a real limit and counts as full. With a capacity of 30, the
  // 30th place that has a seat brings `FULL`; places without a seat don't count.
  const news: Both[] = capacity !== null && places.filter(hasSeat).length >= capacity ? [FULL] : [];
  // Takes the first match in the list, so it relies on the classes standing in order of their
  // start.
  const next = classes.find((session) => takesPlace(session) && !hasCome(session.startsAt));
  if (next) {
    const { en, hi } = dayAndClock(next.startsAt);
    news.push({ en: `Next class ${en}`, hi: `अगली क्लास ${hi}` });
  }
  // Without news the description goes out untouched, be it null. Otherwise the news comes first
  // and the description last: full, next class, description.
  if (news.length === 0) return description;
  return inOneText(description ? [...news, asWritten(description)] : news);
}

shareItems('batch', (community, id, me) => {
  const batch = withId(batchesOf(community), id);
  // A draft again: it goes on for those who are in it.
  if (!batch || (batch.draft && !(me && placesOf(batch, me.id).some(hasSeat)))) return undefined;
  // Only a monthly fee gets a unit; otherwise the price stands alone.
  const per = batch.feeMode === 'monthly' ? 'a month' : undefined;
  return {
    ...item(id, 'Batch', batch.name, `/batches/${id}`, nextClassAnd(batch.description, batch)),
    pricePaise: feeToJoin(batch),
    per,
    ...(hasEnded(batch) && OVER),
  };
});

shareItems('style', (community, id) => {
  // Looks only among the styles on offer, so any other id gives `undefined`, which the `&&` below
  // hands on.
  const style = withId(offeredStyles(community), id);
  return (
    style && {
      ...item(id, 'Made to order', style.name, `/made-to-order/style/${id}`, style.description),
      imageKey: style.sampleAssetIds[0] ?? null,
      pricePaise: style.pricePaise,
      per: style.priceMode === 'from' ? 'and up' : undefined,
    }
  );
});

shareItems('reel', (community, id, me) => {
  const reel = withId(reelsOf(community), id);
  if (!reel || !isOut(reel)) return undefined;
  // A reel for certain groups still gets a card for those who may not see it, but with the
  // community's name as title and no picture, so that nothing of its content shows.
  const isTold = reel.audience !== 'groups' || (me && maySeeReel(community, reel, me.id));
  // The first line of the caption: "Long run\nSunday at six" gives "Long run". An empty first
  // line, like a missing caption, falls back to the community's name.
  const title = (isTold && reel.caption?.split('\n', 1).join('')) || community.name;
  return {
    ...item(id, 'Reel', title, `/reels?reelId=${id}`),
    imageKey: isTold ? reel.posterKey : null,
  };
});

const ASK_LIVE = { en: 'Ask in a live chat', hi: 'लाइव चैट में पूछें' };

/** A community has one consult, under its own id. */
shareItems('consult', (community, id) => {
  // The rate is kept in credits a minute, and the card wants paise, hence the product below.
  const { enabled, headline, chatRateCredits } = consultOfferOf(community);
  if (id !== community.id || !enabled) return undefined;
  return {
    ...item(id, 'Consult', ASK_LIVE, '/consult', headline),
    pricePaise: chatRateCredits * PAISE_PER_CREDIT,
    per: 'a minute',
  };
});

shareItems('report', (community, id) => {
  const report = withId(reportTypesOf(community), id);
  // An archived report is treated as if it didn't exist, also for those who ordered it before.
  if (!report || report.archivedAt) return undefined;
  const path = `/consult/start?reportTypeId=${id}`;
  return { ...item(id, 'Report', report.title, path, report.description), pricePaise: report.pricePaise };
});

shareItems('giveaway', (community, id) => {
  const giveaway = withId(giveawaysOf(community), id);
  if (!giveaway) return undefined;
  // The end time counts by itself, since a giveaway may still have the status `open` when its time
  // has come.
  const isOver = giveaway.status !== 'open' || hasCome(giveaway.endsAt);
  return {
    ...item(id, 'Giveaway', giveaway.title, `/growth/giveaways/${id}`, giveaway.prize),
    imageKey: giveaway.imageKey,
    ...(isOver && OVER),
  };
});

shareItems('challenge', (community, id) => {
  const challenge = withId(challengesOf(community), id);
  // A draft has no card at all, whoever asks, unlike a draft batch, which those with a seat still
  // see.
  if (!challenge || challenge.status === 'draft') return undefined;
  return {
    ...item(id, 'Challenge', challenge.title, `/growth/challenges/${id}`),
    imageKey: challenge.coverAssetId,
    ...(!isUnderWay(challenge) && OVER),
  };
});

shareItems('program', (community, id, me) => {
  const program = withId(programsOf(community), id);
  if (!program || !isOffered(community, program, me?.id ?? '')) return undefined;
  return {
    ...item(id, 'Program', program.title, `/programs/${id}`, program.description),
    pricePaise: priceToGet(community, program),
    isTheirs: !!me && isBought(community, program, me.id),
  };
});

shareItems('tests', (community, id, me) => {
  // The link carries the id of the product, not that of the series; purchases are looked up by the
  // same id.
  const series = seriesOf(community).find(({ productId }) => productId === id);
  const isTheirs = !!me && hasBought(community, id, me.id);
  // A series that is no longer active stays visible to those who bought it.
  if (!series || (series.status !== 'active' && !isTheirs)) return undefined;
  return {
    ...item(id, 'Test series', series.name, `/tests/series/${id}`),
    pricePaise: series.pricePaise,
    isTheirs,
  };
});

/** Tasks are not shown to outsiders. */
shareItems('task', (community, id, me) => {
  const task = withId(tasksOf(community), id);
  // Staff are asked for separately, as they may have no membership of their own.
  if (!task || !me || !(isStaff(community, me.id) || membershipOf(community, me.id))) return undefined;
  // If a group is found, the person must be allowed to read it; if none is, belonging to the
  // community is enough.
  const group = withId(community.groups, task.groupId ?? '');
  return group && !mayRead(community, group, me.id)
    ? undefined
    : item(id, 'Task', task.title, `/tasks/${id}`);
});

/** A session without a group or buyers is told to everybody; watching it takes joining. */
shareItems('live', (community, id, me) => {
  const session = withId(liveSessionsOf(community), id);
  // For somebody signed in `mayWatch` decides. A visitor sees only sessions tied neither to a
  // group nor to buyers.
  const isShown =
    session && (me ? mayWatch(community, session, me.id) : !session.groupId && !session.opensTo);
  if (!isShown) return undefined;
  // `isTheirs` needs an `opensTo` that says yes: without one the optional call gives `undefined`,
  // and so false. A ban outweighs a purchase. The start is given only while the session is still
  // to come.
  return {
    ...item(id, 'Live', session.title, `/live/${id}`),
    startsAt: session.status === 'scheduled' ? session.scheduledAt : null,
    isTheirs: !!me && !!session.opensTo?.(me.id) && !isBanned(community, me.id),
    // An event or a class may go on at another hour.
    ...(!session.ref && isLiveOver(session) && OVER),
  };
});

shareItems('tournament', (community, id) => {
  const tournament = withId(tournamentsOf(community), id);
  if (!tournament) return undefined;
  const { title, startsAt, maxSquads, squadSize } = tournament;
  const isOver = tournament.status === 'completed' || tournament.status === 'cancelled';
  const squads = squadsIn(community, tournament);
  // Counts squads, not players: with `maxSquads` 16 and `squadSize` 4, 16 squads are full even if
  // one has only 3 players.
  const isFull = squads.length >= maxSquads;
  // Friends can still come in with a squad's code.
  const awaitsFriends = squads.some((squad) => playersIn(community, squad).length < squadSize);
  // In that example the card says full but is not closed, because a fourth player can still come
  // in. It closes once every squad is complete, or as soon as the tournament can't be entered.
  return {
    ...item(id, 'Tournament', title, `/tournaments/${id}`, isFull ? FULL : null),
    startsAt,
    isClosed: !isEnterable(tournament) || (isFull && !awaitsFriends),
    ...(isOver && OVER),
  };
});

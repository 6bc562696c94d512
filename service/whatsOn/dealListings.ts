/*
 * Lists what can be applied for, bought or ordered in a community: job and deal posts,
 * made-to-order styles and shop products. Posts are read group by group, from groups open to the
 * reader, and pass alertListing, which gives one listing or none; expired ones are dropped at the
 * end by closesAt.
 */
import type { AlertPayload, JobAlert } from '@/contract/alertPosts';
import type { WhatsOnWhere } from '@/contract/whatsOn';

import { citiesIn, cityIn } from '../communities/cities';
import { hasCome } from '../frame/indiaDays';
import { maySee } from '../market/shop';
import { isGone, productsOf } from '../market/storedProducts';
import { publishedPosts } from '../world/posts';
import { isSeenBy } from '../world/seenMessage';
import type { StoredGroup } from '../world/StoredGroup';
import type { StoredMessage } from '../world/StoredMessage';
import { offeredStyles } from '../work/storedWork';
import { isOpenGroup, type Listing, ONLINE, pathIn, type Reader, utc } from './Listing';

/**
 * Joins the towns found in the location, such as "Pune, Mumbai". Only if there are none does the
 * company's name get searched too, as it may contain the town.
 */
const placeOf = ({ company, location }: JobAlert) =>
  citiesIn(location).join(', ') || cityIn(`${company}, ${location}`);

/**
 * Matches anywhere in the text and in any case, so "Remote (India)" counts. Without the g flag,
 * test keeps no position between calls, so one shared pattern will do.
 */
const FROM_HOME = /remote|from home|wfh|घर से/i;

/** The form asks for a town in any case, and whether it is done from home beside it. */
const whereOf = (job: JobAlert): WhatsOnWhere =>
  FROM_HOME.test(job.location)
    ? ONLINE
    : { mode: FROM_HOME.test(job.jobType ?? '') ? 'online' : 'in_person', city: placeOf(job), venue: null };

function alertListing(reader: Reader, group: StoredGroup, post: StoredMessage): Listing[] {
  // A post without a payload reads as an empty one and ends in an empty list further down.
  const { state, jobAlert, deal }: AlertPayload = post.payload ?? {};
  if (state === 'closed') return [];
  if (!isSeenBy({ ...reader, group }, post, reader.me)) return [];
  // Shared by jobs and deals; posts are marked membersOnly in groups of any type but broadcast.
  const own = {
    id: post.id,
    path: pathIn(reader, `groups/${group.id}/post/${post.id}`),
    membersOnly: group.type !== 'broadcast',
  };
  // A deadline lasts through its whole day in India, so it closes at 18:29:59 UTC. In includes, a
  // missing salary or jobType becomes an empty list that flat removes, leaving no gap. If a
  // payload has both a job and a deal, the job is listed.
  if (jobAlert)
    return [
      {
        ...own,
        kind: 'job',
        type: 'jobs',
        subKind: 'job_alert',
        title: jobAlert.role,
        subtitle: [jobAlert.company, jobAlert.location, jobAlert.experience].join(' · '),
        closesAt: jobAlert.deadline && utc(`${jobAlert.deadline}T23:59:59+05:30`),
        where: whereOf(jobAlert),
        cta: 'apply',
        detail: {
          description: jobAlert.summary,
          includes: [jobAlert.salary ?? [], jobAlert.jobType ?? []].flat(),
        },
      },
    ];
  if (!deal) return [];
  return [
    {
      ...own,
      kind: 'deal',
      type: 'deals',
      subKind: 'deal',
      title: deal.product,
      subtitle: deal.store,
      imageKey: deal.image ?? null,
      pricePaise: deal.pricePaise,
      price: { mrpPaise: deal.wasPaise ?? null },
      closesAt: deal.endsAt && utc(deal.endsAt),
      affiliate: true,
      cta: 'view',
      detail: { description: post.body },
    },
  ];
}

/** Jobs and deals that the team posted where every member may read. */
export const alerts = (reader: Reader) =>
  reader.community.groups
    .filter((group) => isOpenGroup(reader, group))
    .flatMap((group) =>
      publishedPosts(group)
        .filter(({ kind }) => kind === 'job_alert' || kind === 'deal')
        .flatMap((post) => alertListing(reader, group, post)),
    )
    .filter(({ closesAt }) => !hasCome(closesAt));

/** What the creator makes when somebody asks for it. */
export const styles = (reader: Reader) =>
  offeredStyles(reader.community).map(
    ({ id, name, description, pricePaise, readyDays, sampleAssetIds }): Listing => ({
      kind: 'style',
      id,
      title: name,
      pricePaise,
      type: 'deals',
      subKind: 'made_to_order',
      imageKey: sampleAssetIds[0] ?? null,
      days: readyDays,
      cta: 'order',
      path: pathIn(reader, `made-to-order/style/${id}`),
      shareSlug: 'style',
      detail: { description },
    }),
  );

/**
 * The mrpPaise is told only if it is above the price: 50000 against 40000 stays, 40000 against
 * 40000 becomes null. With stock at 0 or unset there are no seats to show. Only products visible
 * to everyone get a shareSlug.
 */
export const products = (reader: Reader) =>
  productsOf(reader.community)
    .filter((product) => product.status === 'active' && !isGone(reader.community, product))
    .filter((product) => maySee(reader.community, product, reader.me))
    .map(
      ({
        id,
        name,
        description,
        imageKeys,
        pricePaise,
        mrpPaise,
        stock,
        stockStart,
        visibility,
      }): Listing => ({
        kind: 'product',
        id,
        title: name,
        pricePaise,
        type: 'deals',
        subKind: 'product',
        imageKey: imageKeys[0] ?? null,
        price: { mrpPaise: (mrpPaise ?? 0) > pricePaise ? mrpPaise : null },
        seats: stock && stockStart ? { unit: 'stock', left: stock, capacity: stockStart } : null,
        cta: 'buy',
        path: pathIn(reader, `market/products/${id}`),
        shareSlug: visibility === 'everyone' ? 'product' : undefined,
        detail: { description },
      }),
    );

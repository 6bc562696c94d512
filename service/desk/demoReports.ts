/*
 * Builds the reports that are there from the start, for two communities of the given world. Each
 * builder finds its targets among the stored posts, lists who reported what, and turns the list
 * into stored reports, dropping entries whose target was not found. `demoReports` joins both
 * lists, so the world's communities and posts must be filled in before it runs.
 */
import { demoId } from '../frame/ids';
import { isStaff } from '../world/access';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import type { World } from '../world/World';
import type { StoredReport } from './storedReports';

/** A sale, a rude comment and a profile of the running club. */
function riversideReports({ communities }: World): StoredReport[] {
  // Without this community the result is undefined and the reports about posts fall away, but the
  // one about an account stays, since its target id is not looked up.
  const messages = communities
    .find(({ handle }) => handle === 'riverside')
    ?.groups.flatMap((group) => group.messages);
  // Finds the first post, in the order of the groups, that begins with exactly these words.
  // Rewording such a post silently drops its reports.
  const about = (words: string) => messages?.find(({ body }) => body?.startsWith(words))?.id;
  // Reporter and category together make the report's id, which is why neha can appear twice, with
  // "other" and "harassment".
  const told = [
    { kind: 'message', targetId: about('Selling my old watch'), category: 'spam', by: 'lakshmi', at: '6h' },
    { kind: 'message', targetId: about('Selling my old watch'), category: 'spam', by: 'rohit', at: '5h' },
    { kind: 'message', targetId: about('Selling my old watch'), category: 'other', by: 'neha', at: '4h' },
    {
      kind: 'message',
      targetId: about('The shoes look faster'),
      category: 'harassment',
      by: 'neha',
      at: '3h',
    },
    {
      kind: 'account',
      targetId: demoId('membership riverside 7'),
      category: 'impersonation',
      by: 'harpreet',
      at: '2d 11:00',
    },
  ] as const;
  // `flatMap` lets an entry without a target return an empty list and so vanish, instead of
  // leaving a gap.
  return told.flatMap(({ kind, targetId, category, by, at }) =>
    targetId
      ? {
          id: demoId(`report riverside ${by} ${category}`),
          targetKind: kind,
          targetId,
          category,
          createdAt: moment(at),
          by: personId(by),
        }
      : [],
  );
}

/** What members of the maths community have reported before anybody signs in. */
function chalkReports({ communities }: World): StoredReport[] {
  const chalk = communities.find(({ handle }) => handle === 'chalk');
  // Picks the last match in the order of the groups, which need not be the newest by date. Posts
  // without text and those by staff are passed over.
  const post = chalk?.groups
    .filter(({ type }) => type === 'public')
    .flatMap(({ messages }) => messages)
    .findLast(({ authorId, body }) => body && !isStaff(chalk, authorId));
  const told = [
    { kind: 'message', about: post?.id, category: 'spam', by: 'neha', at: '5h' },
    { kind: 'message', about: post?.id, category: 'hurtful', by: 'dev', at: '2h' },
    { kind: 'community', about: chalk?.id, category: 'scam', by: 'imran', at: '3d 19:20' },
  ] as const;
  // Only the reporter goes into the id here, so a person may stand in this list just once.
  return told.flatMap(({ kind, about, category, by, at }) =>
    about
      ? {
          id: demoId(`report ${by}`),
          targetKind: kind,
          targetId: about,
          category,
          createdAt: moment(at),
          by: personId(by),
        }
      : [],
  );
}

/** What members have reported before anybody signs in. */
export const demoReports = (world: World) => [...chalkReports(world), ...riversideReports(world)];

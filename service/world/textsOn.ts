import type { AlertPayload } from '@/contract/alertPosts';
import type { ActivityPayload, ItineraryPayload, RecipePayload } from '@/contract/structuredPosts';
import type { StoredMessage } from './StoredMessage';

const alertOn = ({ payload }: StoredMessage): AlertPayload => payload ?? {};

/** What a recipe or an activity needs, and where a trip goes. */
function linesOn({ payload }: StoredMessage): (string | undefined)[] {
  if (payload?.type === 'recipe') return (payload as RecipePayload).ingredients;
  if (payload?.type === 'activity') {
    const { ageBand, builds, materials } = payload as ActivityPayload;
    return [ageBand ?? '', builds ?? '', ...materials.map(({ name }) => name)];
  }
  if (payload?.type !== 'itinerary') return [];
  return (payload as ItineraryPayload).days.flatMap(({ title, stops }) => [title, ...stops]);
}

/** A photo's name says nothing. */
export const filesOn = ({ attachments }: StoredMessage) =>
  attachments.flatMap(({ kind, name }) => (kind === 'file' && name ? name : []));

/** A post is found by all that stands on it: polls, cards and files have more than their words. */
export function textsOn(post: StoredMessage): string {
  const { body, poll, payload } = post;
  const { marketNote, jobAlert } = alertOn(post);
  const title = typeof payload?.title === 'string' ? payload.title : null;
  const onCard = [title, marketNote?.rationale, jobAlert?.company, jobAlert?.location];
  return [body, poll?.question, ...onCard, ...linesOn(post), ...filesOn(post)].filter(Boolean).join('\n');
}

export function jobTitleOf(post: StoredMessage) {
  const { jobAlert } = alertOn(post);
  return jobAlert ? `${jobAlert.role} · ${jobAlert.company}` : null;
}

/*
 * Lists pictures of batches as seen by members and by the creator who runs them. Most routes grow
 * from `evenings`, one batch inside the `chalk` community, and `member` or `creator` adds the
 * person.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const chalk = `/community/${demoId('community chalk')}`;
const evenings = `${chalk}/batches/${demoId('batch chalk bank')}`;
const member = (route: string) => ({ route, as: 'member' }) as const;
const creator = (route: string) => ({ route, as: 'creator' }) as const;

/**
 * The id of a class is made from a phrase that itself holds the batch's id: `class `, then the id
 * of `batch chalk bank`, then ` 9`. Passing the batch's key in place of its id would give a
 * different class id.
 */
export const pictures: Pictures = {
  'batches for a member': member(`${chalk}/batches`),
  'batches for their creator': creator(`${chalk}/batches`),
  'batch, mine': member(evenings),
  'batch, one to join': member(
    `/community/${demoId('community riverside')}/batches/${demoId('batch riverside track')}`,
  ),
  'batch, what I paid': member(`${evenings}/my-fees`),
  'batch, when I came': member(`${evenings}/my-attendance`),
  'batch, to run': creator(`${evenings}/manage`),
  'batch, who came': creator(`${evenings}/attendance`),
  'batch, a new one': creator(`${chalk}/batches/new`),
  'batch, a class': creator(`${evenings}/sessions/${demoId(`class ${demoId('batch chalk bank')} 9`)}`),
  'batch, a new class': creator(`${evenings}/sessions/new`),
  'batch problems': member(`${evenings}/problems`),
  'class for children': creator(`${chalk}/kids-class/new`),
};

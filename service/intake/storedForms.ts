import { HOLD_MS } from '@/contract/agreed/waits';
import type {
  IntakeAnswer,
  IntakeField,
  IntakeForm,
  IntakeOwner,
  IntakeOwnerType,
  IntakeValues,
} from '@/contract/intake';
import type { StaffPermission } from '@/contract/staff';
import { hasCome, later } from '../frame/indiaDays';
import { keptFor } from '../frame/keptFor';
import { may } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import { batchesOf } from '../batches/storedBatches';
import { demoForms } from './demoForms';

export interface StoredAnswer extends Pick<IntakeAnswer, 'id' | 'updatedAt' | 'forItem'> {
  personId: string;
  opened: boolean;
  /** The order of goods, or the call, that it was given for. */
  orderId?: string;
  /** The questions as they stood then. */
  fields: IntakeField[];
  values: IntakeValues;
  /** Questions whose photos or papers their sender has taken back. */
  deleted?: string[];
}

export interface StoredForm extends Omit<IntakeForm, 'hasSensitive' | 'answerCount' | 'myAnswerId'> {
  /** Oldest first. */
  answers: StoredAnswer[];
}

export const formsOf = keptFor(({ handle }: StoredCommunity) => structuredClone(demoForms(handle)));

export const formFor = (community: StoredCommunity, { ownerType, ownerId }: IntakeOwner) =>
  formsOf(community).find((form) => form.ownerType === ownerType && form.ownerId === ownerId);

export const latestAnswer = (form: StoredForm, personId: string) =>
  form.answers.findLast((answer) => answer.personId === personId);

/** What was told for something that was never paid for goes with its order: the next may have other papers. */
export const isGivenUp = ({ updatedAt }: StoredAnswer) => hasCome(later(updatedAt, HOLD_MS));

/** What stands for the next report or paid chat: each has answers of its own. */
export const unusedAnswer = (form: StoredForm, personId: string) =>
  form.answers.findLast((answer) => answer.personId === personId && !answer.forItem && !isGivenUp(answer));

/** Whoever looks after a thing writes its questions and reads the answers: one of the rights is enough. */
export const PERMISSIONS_FOR = {
  product: ['products.manage'],
  event: ['products.manage'],
  booking_type: ['products.manage', 'consult.manage'],
  consult: ['consult.manage'],
  report_type: ['consult.manage'],
  program: ['programs.manage'],
  group: ['members.manage'],
  batch: ['courses.manage'],
} satisfies Record<IntakeOwnerType, StaffPermission[]>;

type Owner = Pick<StoredForm, 'ownerType' | 'ownerId'>;

/** The right for a group, or for a class with one, holds in this group. */
function groupOf(community: StoredCommunity, { ownerType, ownerId }: Owner) {
  if (ownerType === 'group') return ownerId;
  return ownerType === 'batch' ? batchesOf(community).find(({ id }) => id === ownerId)?.groupId : null;
}

export const looksAfter = (community: StoredCommunity, owner: Owner, personId: string) =>
  PERMISSIONS_FOR[owner.ownerType].some((right) =>
    may(community, personId, right, groupOf(community, owner)),
  );

import type {
  IntakeAnswer,
  IntakeField,
  IntakeForm,
  IntakeOwner,
  IntakeOwnerType,
  IntakeValues,
} from '@/contract/intake';
import type { StaffPermission } from '@/contract/staff';
import { keptFor } from '../../frame/keptFor';
import { may } from '../../world/access';
import type { StoredCommunity } from '../../world/StoredCommunity';
import { batchesOf } from '../batches/storedBatches';
import { demoForms } from './demoForms';

export interface StoredAnswer extends Pick<IntakeAnswer, 'id' | 'updatedAt' | 'forItem'> {
  personId: string;
  opened: boolean;
  /** The questions as they stood then. */
  fields: IntakeField[];
  values: IntakeValues;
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

/** Whoever looks after a thing writes its questions and reads the answers. */
export const PERMISSION_FOR = {
  product: 'products.manage',
  event: 'products.manage',
  booking_type: 'consult.manage',
  consult: 'consult.manage',
  report_type: 'consult.manage',
  program: 'programs.manage',
  group: 'members.manage',
  batch: 'courses.manage',
} satisfies Record<IntakeOwnerType, StaffPermission>;

type Owner = Pick<StoredForm, 'ownerType' | 'ownerId'>;

/** The group of a class that has one. */
const groupOfBatch = (community: StoredCommunity, batchId: string) =>
  batchesOf(community).find(({ id }) => id === batchId)?.groupId;

/** The right that a form asks for: that of a group, or of a class with one, holds in this group. */
export const rightFor = (community: StoredCommunity, { ownerType, ownerId }: Owner) =>
  [
    PERMISSION_FOR[ownerType],
    ownerType === 'group' ? ownerId : ownerType === 'batch' ? groupOfBatch(community, ownerId) : null,
  ] as const;

export const mayReadAnswers = (community: StoredCommunity, form: StoredForm, personId: string) =>
  may(community, personId, ...rightFor(community, form));

import { isSameName } from '@/contract/agreed/isSameName';
import type { BatchDetail, JoinBatch } from '@/contract/batches';

import { platformTime } from '@/core/clock/platformTime';
import { ageBandOf } from '../dateWords';

export interface JoinFields {
  name: string;
  year: string;
  relation: string;
  guardian: string;
  consent: boolean;
  sharePhone: boolean;
}

export const emptyJoin: JoinFields = {
  name: '',
  year: '',
  relation: 'parent',
  guardian: '',
  consent: false,
  sharePhone: false,
};

type Terms = Pick<BatchDetail, 'forMinors' | 'defaultDelivery'>;

/** Who joins: oneself, or a child. Whoever has a place already brings a child. */
export const asksForChild = ({ forMinors }: Terms, hasPlace: boolean) => forMinors || hasPlace;

export function bandOfYear(year: string, now = new Date(platformTime())) {
  return /^\d{4}$/.test(year) ? ageBandOf(now.getFullYear() - Number(year)) : null;
}

/** A name of one letter is no name: then it has to be typed. */
export function guardianOf(typed: string, accountName: string | null | undefined) {
  const own = (accountName ?? '').trim();
  return own.length >= 2 ? own : typed.trim();
}

export type JoinError = 'name' | 'taken' | 'year' | 'guardian' | 'consent';

/** The fields that keep the form from being sent, in their order. */
export function joinErrors(
  terms: Terms,
  fields: JoinFields,
  hasPlace: boolean,
  guardian: string,
  /** The children who had a place when the form opened: under their names no other one gets a place. */
  children: (string | null)[] = [],
): JoinError[] {
  const asks = asksForChild(terms, hasPlace);
  const found: [JoinError, boolean][] = [
    ['name', asks && !fields.name.trim()],
    ['taken', asks && children.some((name) => name !== null && isSameName(name, fields.name))],
    ['year', asks && !bandOfYear(fields.year)],
    ['guardian', terms.forMinors && guardian.length < 2],
    ['consent', asks && !fields.consent],
  ];
  return found.filter(([, isWrong]) => isWrong).map(([error]) => error);
}

export function joinBody(terms: Terms, fields: JoinFields, hasPlace: boolean, guardian: string): JoinBatch {
  const sharePhone = terms.defaultDelivery === 'phone' && fields.sharePhone;
  if (!asksForChild(terms, hasPlace)) return { sharePhone };
  const participantName = fields.name.trim();
  if (!terms.forMinors)
    return { sharePhone, participantName, participantBirthYear: Number(fields.year), guardianConsent: true };
  return {
    sharePhone,
    participantName,
    participantAgeBand: bandOfYear(fields.year) ?? undefined,
    guardianName: guardian,
    guardianRelation: fields.relation,
    guardianConsent: true,
  };
}

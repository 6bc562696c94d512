import type { ExternalSubscriber } from '@/contract/administration';
import type { ExternalPlanMapping } from '@/contract/creator';
import { onTopOf } from '@/core/writes/onTopOf';
import { sameValue } from '@/core/writes/sameValue';

/** A plan sold elsewhere, as it is typed. */
export interface MappingDraft {
  externalPlanId: string;
  label: string;
  groupIds: string[];
  courseIds: string[];
}

export const blankMapping: MappingDraft = { externalPlanId: '', label: '', groupIds: [], courseIds: [] };

/** The platform leaves out what is empty. */
export const draftOf = (mapping: Partial<ExternalPlanMapping>): MappingDraft => ({
  externalPlanId: mapping.externalPlanId ?? '',
  label: mapping.label ?? '',
  groupIds: mapping.groupIds ?? [],
  courseIds: mapping.courseIds ?? [],
});

/** Plans that people pay for there, and that are not in the list: each new price is one. */
export const unlistedPlans = (
  mappings: readonly Pick<ExternalPlanMapping, 'externalPlanId'>[],
  payers: readonly Pick<ExternalSubscriber, 'externalPlanId' | 'status'>[],
): MappingDraft[] => {
  const paid = payers.filter(({ status }) => status === 'active').map(({ externalPlanId }) => externalPlanId);
  const listed = new Set(mappings.map(({ externalPlanId }) => externalPlanId));
  return [...new Set(paid)]
    .filter((id) => !listed.has(id))
    .map((externalPlanId) => ({ ...blankMapping, externalPlanId }));
};

/** Without the unlisted plans that nothing was chosen for: what their payers have stays as it is. */
export const chosenOf = (drafts: readonly MappingDraft[], unlisted: readonly MappingDraft[]) =>
  drafts.filter((draft) => !unlisted.some((plan) => sameValue(plan, draft)));

/** What is sent: a plan without an id names nothing, and is left out. */
export const toSend = (drafts: readonly MappingDraft[]): ExternalPlanMapping[] =>
  drafts
    .map(({ externalPlanId, label, ...opens }) => ({
      externalPlanId: externalPlanId.trim(),
      label: label.trim() || null,
      ...opens,
    }))
    .filter(({ externalPlanId }) => externalPlanId);

/** The same plan cannot open two different things. */
export const namedTwice = (drafts: readonly MappingDraft[], at: number) => {
  const id = drafts[at]?.externalPlanId.trim();
  return Boolean(id) && drafts.findIndex((each) => each.externalPlanId.trim() === id) !== at;
};

const byId = (mappings: readonly ExternalPlanMapping[]) => ({
  plans: mappings.map((mapping) => ({ ...mapping, id: mapping.externalPlanId })),
});

/** My changes on the list as it stands now: a plan that a colleague has added meanwhile stays. */
export const withMyChanges = (
  now: readonly ExternalPlanMapping[],
  opened: readonly MappingDraft[],
  typed: readonly MappingDraft[],
): ExternalPlanMapping[] =>
  onTopOf(byId(toSend(now.map(draftOf))), {
    opened: byId(toSend(opened)),
    typed: byId(toSend(typed)),
  }).plans.map(({ id: _id, ...mapping }) => mapping);

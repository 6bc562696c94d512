import { isPurposeBlock } from './purposeBlocks';
import { PurposeLine } from './PurposeLine';
import { SectionLabel } from './SectionLabel';

/** Component kinds that bring their own room: a stack puts no gap beside them. */
const labels = new Set<unknown>([SectionLabel, PurposeLine]);

/** A screen's own block that begins with a label of its own. Called once, when its module loads. */
export function asStackLabel<Kind>(kind: Kind): Kind {
  labels.add(kind);
  return kind;
}

export const isStackLabel = (kind: unknown) => labels.has(kind) || isPurposeBlock(kind);

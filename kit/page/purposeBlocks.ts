import { isValidElement, type ReactElement } from 'react';

const purposes = new Set<unknown>();
/** Component kinds that stand above other blocks and take the container's gap off their own margins. */
const headings = new Set<unknown>();

/** Marks a screen's own purpose component, so that the blocks around it give it their gap. */
export function purposeBlock<Kind>(kind: Kind): Kind {
  purposes.add(kind);
  return kind;
}
export const isPurposeBlock = (kind: unknown) => purposes.has(kind);

export function headingBlock<Kind>(kind: Kind): Kind {
  headings.add(kind);
  return kind;
}
export const takesParentGap = (child: unknown): child is ReactElement<{ parentGap?: number }> =>
  isValidElement(child) && (headings.has(child.type) || isPurposeBlock(child.type));

/*
 * Shows what a screen displays when it has no content: empty, failed and offline messages first,
 * then the skeletons that stand in while content loads. The messages differ only in the props they
 * get, and the list skeletons come from a loop over variants. No loading takes place, so the retry
 * and action buttons leave each sample as it is.
 */
import { EmptyState } from '../../states/EmptyState';
import { SectionFailed } from '../../states/SectionFailed';
import { SkeletonChips } from '../../states/SkeletonChips';
import { SkeletonDetail } from '../../states/SkeletonDetail';
import { SkeletonList, type SkeletonVariant } from '../../states/SkeletonList';
import { SkeletonRows } from '../../states/SkeletonRows';
import { SkeletonProducts } from '../../states/SkeletonTiles';
import { SkeletonStats } from '../pieces/states/SkeletonStats';
import type { GallerySection } from '../GallerySection';
import { Sample } from '../Sample';
import { useSampleWords } from '../sampleWords';

const nothing = () => undefined;
/**
 * Each entry is the skeleton's variant, its label and its key. The type rejects unknown names but
 * does not warn when a variant is absent from the list.
 */
const variants: SkeletonVariant[] = ['row', 'card', 'message', 'chat', 'money', 'inbox'];

function Samples() {
  const { title, meta, body, join, follow, reason } = useSampleWords();
  // The two EmptyStates that take onRetry are given no words here, so any text they show is their
  // own; they differ only by offline. Skeletons with a count ask for 2 to keep the section short.
  return (
    <>
      <EmptyState icon="users" title={title} body={body} action={join} onAction={nothing} />
      <EmptyState
        kitIcon="check"
        tone="success"
        title={title}
        body={meta}
        action={join}
        onAction={nothing}
        secondary={follow}
        onSecondary={nothing}
        secondaryBeside
      />
      <EmptyState icon="search" title={reason} actionSize="sm" action={follow} onAction={nothing} tight />
      <EmptyState onRetry={nothing} />
      <EmptyState onRetry={nothing} offline />
      <SectionFailed title={title} meta={meta} retry={follow} onRetry={nothing} />
      {variants.map((variant) => (
        <Sample key={variant} label={variant}>
          <SkeletonList variant={variant} count={2} />
        </Sample>
      ))}
      <SkeletonDetail />
      <SkeletonChips />
      <SkeletonStats />
      <SkeletonProducts />
      <SkeletonRows count={2} />
    </>
  );
}

export const section: GallerySection = { title: 'States', Samples };

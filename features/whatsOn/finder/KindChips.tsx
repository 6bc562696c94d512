/*
 * A row of chips for choosing one kind, or all of them. The chosen chip is shown from optimistic
 * state, while the real value stays with the parent and follows through `onPick`.
 */
import { startTransition, useOptimistic } from 'react';

import type { WhatsOnFilters } from '@/contract/whatsOn';
import { useStrings } from '@/core/locale/useStrings';
import { TILE_ORDER } from '@/core/queries/whatsOnFeed';
import { Chip } from '@/kit/choices/Chip';
import { useWideKind } from '@/kit/layout/windowKind';

import { FadeRow } from './findTops';

type Kind = WhatsOnFilters['type'];

/** A tap shows at once; the list follows when it can. */
export function KindChips({ value, onPick }: { value: Kind; onPick: (kind: Kind) => void }) {
  const { allTile, tiles } = useStrings().whatsOn;
  // Holds the tapped kind until the transition ends, then falls back to `value`; if the parent
  // didn't take the change, the old chip is selected again.
  const [shown, show] = useOptimistic(value);
  // Wider windows have room for all chips.
  const fade = useWideKind() === 'column';
  // `show` has to run inside the transition for its state to last as long as the update that
  // `onPick` starts. Tapping the selected kind picks 'all'.
  const pick = (kind: Kind) =>
    startTransition(() => {
      show(kind);
      onPick(kind);
    });
  return (
    <FadeRow fade={fade}>
      {(['all', ...TILE_ORDER] as const).map((kind) => (
        <Chip
          key={kind}
          variant="filter"
          label={kind === 'all' ? allTile : tiles[kind]}
          selected={kind === shown}
          onPress={() => pick(kind === shown ? 'all' : kind)}
        />
      ))}
    </FadeRow>
  );
}

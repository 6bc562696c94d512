/*
 * Draws a filter chip; for a community it adds the logo and, unless plain, a light wash of the
 * community's colour while the chip is at rest.
 */
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { Chip, type ChipProps } from '@/kit/choices/Chip';
import { Avatar } from '@/kit/people/Avatar';
import { rgba } from '@/kit/theme/colour';
import { useTheme } from '@/kit/theme/useTheme';
import { accentOf, logoOf } from '@/shell/communities/communityLook';

interface FilterChipProps extends ChipProps {
  community?: MyCommunity;
  /** Without the wash of the community's colour. */
  plain?: boolean;
}

export function FilterChip({ community, plain = false, ...chip }: FilterChipProps) {
  const { c } = useTheme();
  if (!community) return <Chip variant="filter" {...chip} />;
  const { name, theme } = community;
  // The caller's props are spread last, so they win over the width, lead and rest colours set
  // here.
  return (
    <Chip
      variant="filter"
      maxWidth={200}
      lead={<Avatar shape="disc" size={26} name={name} uri={logoOf(community)} hue={theme} />}
      rest={plain ? undefined : { fill: rgba(accentOf(theme), 0.12), ink: c.ink }}
      {...chip}
    />
  );
}

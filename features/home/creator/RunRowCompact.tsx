import { useQuery } from '@tanstack/react-query';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { earningsQuery } from '@/core/queries/earnings';
import { Button } from '@/kit/buttons/Button';
import { Logo } from '@/kit/marks/Logo';
import { Row } from '@/kit/rows/Row';
import { logoOf } from '@/shell/communities/communityLook';

import { MetaWrap } from './MetaWrap';

export function RunRowCompact({ community }: { community: MyCommunity }) {
  const { modHome, shell } = useStrings();
  const router = useWarmRouter();
  const { id, name, memberCount } = community;
  const earned = useQuery(earningsQuery(id)).data?.earnedLast30Paise ?? 0;
  // Where the line is too long, it breaks between its two facts.
  const meta = modHome
    .runMeta(shell.home.members(memberCount), earned ? rupees(earned) : null)
    .replace(/(?<!·) /g, '\u00A0');
  const open = () => router.push(`/(app)/community/${id}`);
  return (
    <Row
      leading={<Logo uri={logoOf(community)} name={name} of={community} />}
      title={name}
      meta={<MetaWrap text={meta} />}
      right={<Button variant="mini" title={shell.home.open} onPress={open} />}
      onPress={open}
    />
  );
}

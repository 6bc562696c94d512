import { useQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { testsQuery } from '@/core/queries/tests';
import { tournamentsQuery } from '@/core/queries/tournaments';
import { useProgramList } from '@/features/programs/usePrograms';

import { useHubKindPosts } from '../../kindPosts/useHubKindPosts';
import type { BuyCommunity } from '../BuySection';
import { useCommunityPages } from '../useCommunityPages';
import type { Dresser } from './Dressing';
import { mastermindSection } from './mastermindSection';
import { NICHE_BUILDERS } from './nicheBuilders';
import { useCommunityFace } from './useCommunityFace';

/** Dresses the sections of the niches in `NICHE_BUILDERS`; those of others pass as they are. */
export function useNicheBuyRows({ id: communityId, niche }: BuyCommunity, creator: boolean): Dresser {
  const strings = useStrings();
  const go = useCommunityPages(communityId);
  const { creatorPhoto } = useCommunityFace(communityId);
  const builders = niche ? NICHE_BUILDERS[niche] : undefined;
  const isBusiness = niche === 'business';
  const { data: tournaments = [] } = useQuery({
    ...tournamentsQuery(communityId),
    enabled: Boolean(builders?.tournaments),
  });
  const { data: tests = [] } = useQuery({ ...testsQuery(communityId), enabled: Boolean(builders?.tests) });
  const { data: programs = [] } = useProgramList(communityId, Boolean(builders?.programs));
  const { data: known } = useQuery({ ...groupsQuery(communityId), enabled: isBusiness });
  // Groups change with every post; elsewhere they would only have all rows made anew.
  const groups = isBusiness ? known : undefined;
  const { recipes } = useHubKindPosts(communityId, { recipes: Boolean(builders?.recipes) });

  return (sections, data, creatorName) => {
    if (!niche || !builders) return sections;
    const dressing = { communityId, niche, creator, creatorName, creatorPhoto, data, strings, go };
    const given = { ...dressing, tournaments, tests, programs, recipes };
    const masterminds = groups ? mastermindSection(groups, dressing) : [];
    // The plain place stays for a group by application that is none, and for who has yet to make one.
    const others = masterminds.length ? sections.filter(({ key }) => key !== 'mastermind') : sections;
    return [
      ...masterminds,
      ...others.flatMap((section) => (!section.empty && builders[section.key]?.(section, given)) || section),
    ];
  };
}

import { useQuery } from '@tanstack/react-query';
import { useLocalSearchParams } from 'expo-router';

import { firstName } from '@/core/format/firstName';
import { mayIn } from '@/core/communities/mayIn';
import { useCurrent } from '@/core/communities/useCurrent';
import { useStrings } from '@/core/locale/useStrings';
import { communityQuery } from '@/core/queries/community';
import { useIsOutsider } from '@/core/communities/useMyCommunities';
import { useAuth } from '@/core/session/useAuth';
import { publicAssetUrl } from '@/media/publicAssetUrl';

export interface ProgramContext {
  /** It is known what the reader is in the community. */
  ready: boolean;
  communityName: string;
  /** As people call the coach, and in full. */
  coachName: string;
  coachFull: string;
  coachAvatar: string | null;
  /** The reader may run the community's programs. */
  creator: boolean;
}

/** In which community a program page stands, and who the coach is. */
export function useProgramContext(): ProgramContext {
  const { id } = useLocalSearchParams<{ id?: string }>();
  const { all, current } = useCurrent();
  const account = useAuth((auth) => auth.session?.account);
  const { coachFallback } = useStrings().programs;
  const mine = id ? all.find((each) => each.id === id) : current;
  const isOutside = useIsOutsider(id ?? '') && Boolean(id);
  const community = useQuery({ ...communityQuery(mine?.id ?? ''), enabled: Boolean(mine) }).data;
  const isCreator = mine?.role === 'creator';
  const name = isCreator ? account?.displayName : mine?.creatorName;
  const avatar = isCreator ? account?.avatarKey : community?.creatorAvatarKey;
  return {
    ready: Boolean(mine) || isOutside,
    communityName: mine?.name ?? '',
    coachName: firstName(name) || coachFallback,
    coachFull: name ?? coachFallback,
    coachAvatar: publicAssetUrl(avatar) ?? null,
    creator: mayIn(mine, 'programs.manage'),
  };
}

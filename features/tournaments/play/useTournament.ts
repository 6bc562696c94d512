import { useQuery } from '@tanstack/react-query';

import { platformTime } from '@/core/clock/platformTime';
import { tournamentQuery } from '@/core/queries/tournaments';
import { useScreenPoll } from '@/core/realtime/polling';
import { useAtMoment } from '@/kit/useAtMoment';

import { memberPage, roomOpensAt } from '../tournamentRules';

/** Its players wait here for their next round. No alert tells of it: from the moment the room opens it is read again. */
export function useTournament(communityId: string, tournamentId: string) {
  const poll = useScreenPoll(30_000);
  const query = useQuery({
    ...tournamentQuery(communityId, tournamentId),
    refetchOnMount: 'always',
    refetchInterval: ({ state: { data: t } }) => {
      const now = platformTime();
      return t && Date.parse(roomOpensAt(t)) <= now && ['squad', 'room'].includes(memberPage(t, now)) && poll;
    },
  });
  // The room may have been set since the page was read.
  useAtMoment(query.data && Date.parse(roomOpensAt(query.data)), () => void query.refetch());
  return query;
}

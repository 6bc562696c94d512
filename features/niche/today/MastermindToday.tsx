import { useStrings } from '@/core/locale/useStrings';

import { applyClosed, dayLabel } from '@/features/cards/niche/horoscopeDates';
import { useNow } from '@/kit/useNow';
import { useMastermindDoor } from '../useMastermindDoor';
import { TodayCard } from './TodayCard';

/** The group by application, for those who are not in it. */
export function MastermindToday({ communityId }: { communityId: string }) {
  const { nicheB, p17Groups } = useStrings();
  const { group, line, open } = useMastermindDoor(communityId, false, true);
  const now = useNow();
  if (!group || group.membership === 'active') return null;

  const words = p17Groups.mastermind;
  const hasApplied = group.membership === 'pending';
  const place = (group.settings.place ?? group.place)?.trim();
  const applyBy = group.settings.applyBy ?? group.applyBy;
  const facts = [
    hasApplied ? line : words.members(group.memberCount),
    place && words.where(place),
    applyBy && !hasApplied && (applyClosed(applyBy, now) ? words.closedOn : words.applyBy)(dayLabel(applyBy)),
  ];
  return (
    <TodayCard
      icon="users"
      kick={nicheB.today.mastermindKick}
      title={group.name}
      meta={facts.filter(Boolean).join(' · ')}
      actions={[
        { title: nicheB.today.howItWorks, onPress: open },
        !hasApplied && { title: nicheB.today.applyNow, onPress: open, primary: true },
      ]}
    />
  );
}

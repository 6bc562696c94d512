import { EmptyState } from '@/kit/states/EmptyState';
import { useAskCreator } from '@/shell/communities/useAskCreator';

import { type MarkedPlace, placeIcon } from '../cards/placeLooks';

interface EmptyPlaceProps {
  place: MarkedPlace;
  communityId: string;
  communityName: string;
  creatorName?: string | null;
  title: string;
  memberBody?: (name: string) => string;
  /** Given to the creator alone. */
  add?: { body: string; title: string; onPress: () => void } | null;
}

/** The creator is invited to fill the place; a member may ask for it. */
export function EmptyPlace({
  place,
  communityId,
  communityName,
  creatorName,
  title,
  memberBody,
  add,
}: EmptyPlaceProps) {
  const ask = useAskCreator(communityId, creatorName);
  const icon = placeIcon(place);
  if (add)
    return <EmptyState icon={icon} title={title} body={add.body} action={add.title} onAction={add.onPress} />;
  return (
    <EmptyState
      icon={icon}
      title={title}
      body={memberBody?.(ask.name || communityName)}
      action={ask.label}
      actionIcon="message-circle"
      actionVariant="secondary"
      onAction={ask.onPress}
    />
  );
}

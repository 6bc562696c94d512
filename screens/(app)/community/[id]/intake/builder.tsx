/*
 * Opens the intake builder for the owner named in the link, remounting when the owner changes.
 */
import type { IntakeOwnerType } from '@/contract/intake';
import { useStrings } from '@/core/locale/useStrings';
import { IntakeBuilderScreen } from '@/features/intake/manage/IntakeBuilderScreen';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function IntakeBuilderRoute() {
  // With no owner params, the community id becomes the owner id, the type is 'consult' and the
  // name is the health intake text. A type without a name leaves the name undefined.
  const { id, ownerType, ownerId = id, ownerName, fixedWhen } = useCommunityParams();
  const { healthIntake } = useStrings().intake;
  return (
    <IntakeBuilderScreen
      key={`${ownerType} ${ownerId}`}
      communityId={id}
      ownerType={(ownerType ?? 'consult') as IntakeOwnerType}
      ownerId={ownerId}
      ownerName={ownerName ?? (ownerType ? undefined : healthIntake)}
      fixedWhen={fixedWhen === '1'}
    />
  );
}

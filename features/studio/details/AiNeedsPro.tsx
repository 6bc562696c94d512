import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';

interface AiNeedsProProps {
  communityId: string;
  /** Called before the plan's page opens, so that a window around this can close. */
  onLeave?: () => void;
}

/** The creator's plan has no writing with AI. Only the creator can change that. */
export function AiNeedsPro({ communityId, onLeave }: AiNeedsProProps) {
  const router = useRouter();
  const words = useStrings().aiWriters;
  const isCreator = useMay(communityId)('creator');
  const seePro = () => {
    onLeave?.();
    router.push('/(app)/growth/plan');
  };
  return (
    <View style={{ gap: 12 }}>
      <Note icon="info" text={words.proGate} />
      {isCreator ? <Button title={words.seePro} onPress={seePro} /> : null}
    </View>
  );
}

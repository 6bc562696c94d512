import { Stack, useLocalSearchParams } from 'expo-router';

import { IntakeAnswerScreen } from '@/features/intake/IntakeAnswerScreen';

type Params = { id: string; formId?: string; orderId?: string; skip?: string; step?: string; of?: string };

export default function IntakeAnswerRoute() {
  const { id, formId = '', orderId, skip, step, of } = useLocalSearchParams<Params>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <IntakeAnswerScreen
        communityId={id}
        formId={formId}
        orderId={orderId}
        skip={skip === '1'}
        step={Number(step) || undefined}
        of={Number(of) || undefined}
      />
    </>
  );
}

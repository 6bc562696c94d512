/*
 * Turns the link's text params into typed props for answering an intake form.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { IntakeAnswerScreen } from '@/features/intake/IntakeAnswerScreen';

type Params = { id: string } & Partial<
  Record<'formId' | 'orderId' | 'answerId' | 'skip' | 'step' | 'of', string>
>;

/**
 * Params arrive as text. A step of '2' becomes 2, while '0', 'abc' or a missing value becomes
 * undefined; skip is true only for '1'.
 */
export default function IntakeAnswerRoute() {
  const { id, formId = '', orderId, answerId, skip, step, of } = useLocalSearchParams<Params>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <IntakeAnswerScreen
        communityId={id}
        formId={formId}
        orderId={orderId}
        answerId={answerId}
        skip={skip === '1'}
        step={Number(step) || undefined}
        of={Number(of) || undefined}
      />
    </>
  );
}

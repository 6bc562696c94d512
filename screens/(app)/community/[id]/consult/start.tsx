/*
 * Starts a consult inside OwnerPreview: a report order when the URL names a report type, otherwise
 * a chat of the given minutes.
 */
import { useLocalSearchParams } from 'expo-router';

import { StartChat } from '@/features/consults/chat/StartChat';
import { OrderReport } from '@/features/consults/reports/OrderReport';
import { OwnerPreview } from '@/features/payments/owner/OwnerPreview';

type Params = { id: string; minutes?: string; reportTypeId?: string };

export default function ConsultStartRoute() {
  const { id, minutes, reportTypeId } = useLocalSearchParams<Params>();
  // reportTypeId wins when both are present. URL values are strings, so minutes '15' is turned
  // into 15 for StartChat.
  return (
    <OwnerPreview communityId={id}>
      {reportTypeId ? (
        <OrderReport communityId={id} reportTypeId={reportTypeId} />
      ) : (
        <StartChat communityId={id} minutes={Number(minutes)} />
      )}
    </OwnerPreview>
  );
}

import { useLocalSearchParams } from 'expo-router';

import { StartChat } from '@/features/consults/chat/StartChat';
import { OrderReport } from '@/features/consults/reports/OrderReport';

type Params = { id: string; minutes?: string; reportTypeId?: string };

export default function ConsultStartRoute() {
  const { id, minutes, reportTypeId } = useLocalSearchParams<Params>();
  if (reportTypeId) return <OrderReport communityId={id} reportTypeId={reportTypeId} />;
  return <StartChat communityId={id} minutes={Number(minutes)} />;
}

import { PaidQuestionsPage } from '@/features/chats/paid/PaidQuestionsPage';

export default function PaidQuestionsRoute() {
  return <PaidQuestionsPage />;
}

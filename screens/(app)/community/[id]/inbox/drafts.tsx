/*
 * Mounts the AI drafts page, giving it no props.
 */
import { AiDrafts } from '@/features/inbox/drafts/AiDrafts';

export default function AiDraftsRoute() {
  return <AiDrafts />;
}

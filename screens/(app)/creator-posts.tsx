/*
 * Mounts the creator posts page without passing it any route parameters.
 */
import { CreatorPostsPage } from '@/features/home/rows/CreatorPostsPage';

export default function CreatorPostsRoute() {
  return <CreatorPostsPage />;
}

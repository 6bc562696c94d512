import { useCurrent } from '@/core/communities/useCurrent';

/** Verification belongs to a person; its pages borrow the look of the community in sight, or of the first they run. */
export function useCreatorCommunity() {
  const { current, all } = useCurrent();
  return current?.role === 'creator' ? current : all.find(({ role }) => role === 'creator');
}

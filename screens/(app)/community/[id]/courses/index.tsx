/*
 * Shows a community's course shelf, joining the catalogue list with the community's name, which is
 * an empty string until that data arrives.
 */
import { useLocalSearchParams } from 'expo-router';

import { useCommunity } from '@/core/communities/useCommunity';
import { CourseShelf } from '@/features/courses/shelf/CourseShelf';
import { useCatalogue } from '@/features/courses/shelf/useCatalogue';

export default function Catalogue() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const list = useCatalogue(id);
  const name = useCommunity(id).data?.name ?? '';
  return <CourseShelf communityId={id} communityName={name} list={list} />;
}

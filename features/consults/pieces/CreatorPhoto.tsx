/*
 * Shows a session's creator as a photo, 46 in size unless told otherwise, turning the stored
 * avatar key into an address.
 */
import type { ConsultSession } from '@/contract/consults';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { publicAssetUrl } from '@/media/publicAssetUrl';

export const CreatorPhoto = ({ creator, size = 46 }: Pick<ConsultSession, 'creator'> & { size?: number }) => (
  <PersonPhoto name={creator.name} uri={publicAssetUrl(creator.avatarKey)} size={size} />
);

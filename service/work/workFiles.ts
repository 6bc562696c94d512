/*
 * Turns the upload ids a person sends into file records for a work request, and adds a rule to
 * `opensFiles` for who may open them later. The two meet in the request's events: the rule looks
 * there for the id that `sentFiles` put in the record.
 */
import type { WorkFile } from '@/contract/workRequests';
import { refuse } from '../frame/Refusal';
import { assetBy, opensFiles } from '../uploads/storedAssets';
import { may } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { isOpenToMember } from './requests';
import { requestsOf } from './storedRequests';
import { endedBeforeWork } from './workSales';

/** The pictures of a wedding. */
const MOST_FILES = 500;

/** Only what the sender uploaded: a request opens its files to the other side. */
export function sentFiles(
  world: World,
  me: Person,
  ids: readonly string[] | undefined,
  { notes = {}, purpose }: { notes?: Readonly<Record<string, string>>; purpose?: string } = {},
): WorkFile[] {
  if (ids !== undefined && !Array.isArray(ids)) refuse(422, 'work.files', 'Upload this file again');
  if (ids && ids.length > MOST_FILES) refuse(422, 'work.too_many_files', 'Send at most 500 files at once');
  // A repeated id counts once, no ids give an empty list, and one bad id refuses them all.
  return [...new Set(ids)].map((id) => {
    const asset = assetBy(world, id);
    if (!asset || asset.ownerId !== me.id || (purpose && asset.purpose !== purpose))
      return refuse(422, 'work.files', 'Upload this file again');
    const { filename: name, mimeType, width, height, sizeBytes } = asset;
    const note =
      String(notes[id] ?? '')
        .trim()
        .slice(0, 500) || null;
    // The size in pixels is left out unless both sides are known and above zero.
    return { id, name, mimeType, locked: false, note, sizeBytes, ...(width && height && { width, height }) };
  });
}

opensFiles.push((world, personId, { id }) =>
  world.communities.some((community) =>
    requestsOf(community).some((request) => {
      // Such a request opens its files to neither side through this rule.
      if (endedBeforeWork(request)) return false;
      const event = request.events.find(({ files }) => files.some((file) => file.id === id));
      if (!event) return false;
      if (request.requesterId !== personId) return may(community, personId, 'orders.manage');
      // The requester opens delivered work only as a preview or once `isOpenToMember` agrees;
      // files of other events open at once.
      return (
        event.kind !== 'delivered' || request.previewFileIds.includes(id) || isOpenToMember(world, request)
      );
    }),
  ),
);

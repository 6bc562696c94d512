import type { IntakeOwnerType } from '@/contract/intake';
import { reportOrdersOf } from '../consults/storedConsults';
import { eventsOf } from '../events/storedEvents';
import { isProof, ticketsOf } from '../help/storedTickets';
import { ordersOf } from '../money/storedOrders';
import { programsOf } from '../programs/storedPrograms';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { formsOf, type StoredAnswer, type StoredForm } from './storedForms';

const isFileField = ({ type }: StoredAnswer['fields'][number]) => type === 'upload' || type === 'photos';

const filesAt = ({ values }: StoredAnswer, key: string) => [values[key] ?? []].flat().map(String);

/** The photos and papers that came with an answer. */
export const filesIn = (answer: StoredAnswer) =>
  answer.fields.filter(isFileField).flatMap(({ key }) => filesAt(answer, key));

/** Somebody writes or makes something by them, or money is asked back for what they were sent for. */
function areNeeded(world: World, community: StoredCommunity, { ownerId }: StoredForm, answer: StoredAnswer) {
  const owner = [...eventsOf(community), ...programsOf(community)].find(({ id }) => id === ownerId);
  const sold = [ownerId, owner?.productId];
  const orders = ordersOf(world).filter(
    ({ id, buyerId, items }) =>
      buyerId === answer.personId &&
      (id === answer.orderId || items.some(({ productId }) => sold.includes(productId))),
  );
  return (
    reportOrdersOf(community).some(
      ({ intakeAnswerId, status }) => intakeAnswerId === answer.id && status === 'in_progress',
    ) ||
    orders.some(
      ({ id, status, parcel, items }) =>
        // Nobody marks what is sent without a parcel as sent.
        (id === answer.orderId &&
          items.some(({ kind }) => kind === 'physical') &&
          (status === 'paid' || status === 'packed')) ||
        parcel?.return?.status === 'requested' ||
        parcel?.return?.status === 'approved' ||
        ticketsOf(world).some((ticket) => ticket.orderId === id && isProof(ticket)),
    )
  );
}

/** Whoever sent them takes them back once they have served. */
export const mayDeleteFiles = (...asked: Parameters<typeof areNeeded>) =>
  filesIn(asked[3]).length > 0 && !areNeeded(...asked);

/** Each of these is asked about anew; what was told for others holds until it is told again. */
const ASKED_EACH_TIME: IntakeOwnerType[] = ['product', 'booking_type', 'consult', 'report_type'];

/** Also from an earlier round, and where the same file was told for something else: nobody is to open them any more. */
export function deleteFiles(community: StoredCommunity, form: StoredForm, answer: StoredAnswer) {
  const isMine = ({ personId }: StoredAnswer) => personId === answer.personId;
  const told = ASKED_EACH_TIME.includes(form.ownerType) ? [answer] : form.answers.filter(isMine);
  const gone = new Set(told.flatMap(filesIn));
  for (const each of formsOf(community).flatMap(({ answers }) => answers.filter(isMine)))
    for (const { key } of each.fields.filter(isFileField)) {
      const files = filesAt(each, key);
      const left = files.filter((id) => !gone.has(id));
      if (left.length === files.length) continue;
      const { [key]: _gone, ...others } = each.values;
      each.values = left.length > 0 ? { ...others, [key]: left } : others;
      if (left.length === 0) each.deleted = [...(each.deleted ?? []), key];
    }
}

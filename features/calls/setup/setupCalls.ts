import type { BookingType, BookingTypeChange, BookingTypeFields, CallSettings } from '@/contract/bookings';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { changedFields, onTopOf } from '@/core/writes/onTopOf';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { says } from '@/core/writes/says';
import { createOnce } from '@/features/selling/createOnce';

const PATH = '/v1/communities/{communityId}/bookings';

const changeType = (communityId: string, typeId: string, body: BookingTypeChange) =>
  answerOf(api.PATCH(`${PATH}/types/{typeId}`, { params: { path: { communityId, typeId } }, body }));

/** Past the cache: colleagues save while a form is open. */
const readSetup = (communityId: string) =>
  answerOf(api.GET(`${PATH}/setup`, { params: { path: { communityId } } }));

const fieldsOf = ({ id: _id, hasLink: _has, archived: _is, ...fields }: BookingType): BookingTypeFields =>
  fields;

const textsOf = ({ title, description, details }: BookingTypeFields) => ({ title, description, details });

export interface TypeEdit {
  /** Without one it is a new type. */
  id?: string;
  /** As it stood when somebody began to change it, if that could be saved. */
  opened?: BookingTypeFields;
  typed: BookingTypeFields;
}

/** Saves what one form holds, for as long as that is open. */
export function createTypeSaver(communityId: string) {
  const once = createOnce(async () => (await readSetup(communityId)).types);
  const othersFirst = createOthersFirst();
  return async ({ id, opened, typed }: TypeEdit) => {
    if (!id)
      return once({
        create: () => answerOf(api.POST(`${PATH}/types`, { params: { path: { communityId } }, body: typed })),
        isIt: (type) => !type.archived && says(type, typed),
        change: (made) => changeType(communityId, made.id, typed),
      });
    const now = (await readSetup(communityId)).types.find((type) => type.id === id);
    if (!now || !opened) return changeType(communityId, id, typed);
    othersFirst(textsOf(now), { opened: textsOf(opened), typed: textsOf(typed) });
    const edited = onTopOf(fieldsOf(now), { opened, typed });
    return changeType(communityId, id, changedFields({ opened: now, typed: edited }));
  };
}

export const archiveBookingType = (communityId: string, typeId: string) =>
  changeType(communityId, typeId, { archived: true });

interface SetupEdit {
  /** Only what was changed. */
  settings: Partial<CallSettings>;
  /** A call type that gets the slots' new length; it is saved first. */
  follows?: string;
}

export async function saveCallSetup(communityId: string, { settings, follows }: SetupEdit) {
  const now = await readSetup(communityId);
  const body = { ...now.settings, ...settings };
  const { durationMinutes } = body;
  const type = now.types.find(({ id }) => id === follows);
  if (type) await changeType(communityId, type.id, { durationMinutes });
  return answerOf(api.PUT(`${PATH}/setup`, { params: { path: { communityId } }, body }));
}

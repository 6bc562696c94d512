/*
 * Creates and changes a community's work styles and its work settings. Its handlers ask mayManage
 * first, then check the body into a separate object, and touch the store only as their last step.
 * Creating and patching a style share written: one starts from a blank style, the other from the
 * stored one. Stored objects are changed in place, so later reads through stylesOf and
 * workSettingsOf see the change.
 */
import type { NewWorkOption, NewWorkStyle, WorkOption, WorkSettings, WorkStyle } from '@/contract/work';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { assetBy } from '../uploads/storedAssets';
import { mayManage, personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { checkDay } from './asking';
import { isAway, stylesOf, workSettingsOf } from './storedWork';

/**
 * In paise: 1,000,000 rupees.
 */
const MOST_PAISE = 100_000_000;
/**
 * For a single choice, in paise: 100,000 rupees.
 */
const MOST_EXTRA_PAISE = 10_000_000;

const badList = (field: string): never =>
  refuseFields({ path: [field], code: 'invalid_value', message: `Too few or too many ${field}` });

/**
 * Both bounds are allowed lengths. A value that is no array, null included, is refused like a
 * wrong length, so callers can map the result at once.
 */
const listOf = <T>(value: readonly T[] | undefined, field: string, least: number, most: number) =>
  Array.isArray(value) && value.length >= least && value.length <= most ? (value as T[]) : badList(field);

/** What was there keeps its id, so that a choice made on an open page stays what it was. */
function checkOptions(given: NewWorkOption[], before: WorkOption[]): WorkOption[] {
  return listOf(given, 'options', 0, 3).map((option) => {
    // An id that matches nothing stored is replaced by a new one, so a client cannot pick its own.
    // Choices are matched only within their old option: one moved to another option gets a new id.
    // Options left out of the list are dropped.
    const old = before.find(({ id }) => id === option.id);
    return {
      id: old?.id ?? nextId(),
      name: checkText(option, 'name', { min: 2, max: 40 }),
      choices: listOf(option.choices, 'choices', 2, 6).map((choice) => ({
        id: old?.choices.find(({ id }) => id === choice.id)?.id ?? nextId(),
        label: checkText(choice, 'label', { max: 80 }),
        hint: choice.hint ? checkText(choice, 'hint', { max: 200 }) : null,
        addPaise: checkWhole(choice, 'addPaise', { max: MOST_EXTRA_PAISE }),
      })),
    };
  });
}

/** Only what is sent changes; a refusal changes nothing. */
function written(world: World, community: StoredCommunity, style: WorkStyle, body: Partial<NewWorkStyle>) {
  // The checks below throw on bad input, so they fill a copy. It can be shallow because lists are
  // replaced whole, not altered.
  const next: WorkStyle = { ...style };
  if (body.name !== undefined) next.name = checkText(body, 'name', { max: 120 });
  if (body.description !== undefined)
    next.description = body.description?.trim() ? checkText(body, 'description') : null;
  if (body.priceMode !== undefined) next.priceMode = checkOneOf(body, 'priceMode', ['fixed', 'from']);
  if (body.pricePaise !== undefined)
    next.pricePaise = checkWhole(body, 'pricePaise', { min: 100, max: MOST_PAISE });
  if (body.delivery !== undefined) next.delivery = checkOneOf(body, 'delivery', ['file', 'parcel']);
  if (body.readyDays !== undefined) next.readyDays = checkWhole(body, 'readyDays', { min: 1, max: 365 });
  if (body.revisions !== undefined) next.revisions = checkWhole(body, 'revisions', { max: 20 });
  if (body.sampleAssetIds !== undefined)
    next.sampleAssetIds = listOf(body.sampleAssetIds, 'sampleAssetIds', 0, 10).map((id) =>
      assetBy(world, id) ? id : refuse(422, 'work.files', 'Upload this file again'),
    );
  if (body.options !== undefined) next.options = checkOptions(body.options, style.options);
  if (body.active !== undefined) next.active = body.active === true;
  // This looks at the outcome, not at what was sent: while the creator is unverified, even a new
  // name for an active style is refused unless the same body pauses it. Paused styles can still be
  // edited.
  if (next.active && !personBy(world, community.creatorId).verified)
    refuse(403, 'creator.unverified', 'Get verified first. Then people can order this');
  return next;
}

on('POST /v1/communities/{communityId}/work-styles', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  // written skips fields that are absent, so name and price are demanded here. Otherwise the
  // blank's empty name and price of 0 would be stored, though 100 paise is the least allowed.
  checkText(body, 'name', { max: 120 });
  checkWhole(body, 'pricePaise', { min: 100, max: MOST_PAISE });
  const blank: WorkStyle = {
    id: nextId(),
    name: '',
    description: null,
    priceMode: 'fixed',
    pricePaise: 0,
    delivery: 'file',
    readyDays: 7,
    revisions: 0,
    sampleAssetIds: [],
    options: [],
    active: true,
    hidden: null,
  };
  const style = written(world, community, blank, body);
  stylesOf(community).push(style);
  return style;
});

on('PATCH /v1/communities/{communityId}/work-styles/{styleId}', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  const style =
    stylesOf(community).find(({ id }) => id === path.styleId) ??
    refuse(404, 'item.not_found', 'This is no longer there');
  // The style object in the list stays the same one. written does not take id or hidden from the
  // body, so a patch cannot unhide a style.
  return Object.assign(style, written(world, community, style, body));
});

on('PATCH /v1/communities/{communityId}/work-settings', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  const next: Partial<WorkSettings> = {};
  const most = { slotsPerMonth: 1000, fromPaise: MOST_PAISE, replyDays: 60, revisionsIncluded: 20 };
  // An absent field stays as it is and null clears it. Zero is accepted only for
  // revisionsIncluded; slotsPerMonth starts at 1, and null there means no monthly limit.
  for (const field of ['slotsPerMonth', 'fromPaise', 'replyDays', 'revisionsIncluded'] as const)
    if (body[field] !== undefined)
      next[field] =
        body[field] === null
          ? null
          : checkWhole(body, field, { min: field === 'revisionsIncluded' ? 0 : 1, max: most[field] });
  for (const field of ['intro', 'awayNote'] as const)
    if (body[field] !== undefined)
      next[field] = body[field]?.trim() ? checkText(body, field, { max: 2000 }) : null;
  const settings = workSettingsOf(community);
  // Runs after the texts are read, and before the new date is stored, because isAway must judge
  // the old one. Ending a break drops its note, even one just sent. Starting a break keeps only a
  // note sent along with it, while moving the date of a running break leaves its note alone.
  if (body.awayUntil !== undefined) {
    next.awayUntil = body.awayUntil ? checkDay(body, 'awayUntil') : null;
    // A note is about one break, which may have ended by its date.
    if (!next.awayUntil) next.awayNote = null;
    else if (!isAway(settings)) next.awayNote ??= null;
  }
  return Object.assign(settings, next);
});

/*
 * Checks a message, as sent by a client, against the message contract before it is accepted.
 * checkMessage goes from the plain fields to the attachments, the poll and the link, and asks last
 * whether anything is there to show. Bad fields are refused with the path of the field, while a
 * file that can't be used or a repeated poll answer gets its own error code. Nothing is changed
 * here.
 */
import type { MessageAttachment, MessageKind, NewMessage } from '@/contract/groupMessage';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { refuse, refuseFields } from '../frame/Refusal';
import { assetBy } from '../uploads/storedAssets';
import type { Person } from '../world/Person';
import type { World } from '../world/World';

/**
 * The satisfies clause makes compilation fail when a kind is missing here or is not in
 * MessageKind, so this runtime list can't drift from the type.
 */
const KINDS = Object.keys({
  text: 1,
  media: 1,
  file: 1,
  poll: 1,
  topic: 1,
  offer: 1,
  photo: 1,
  look: 1,
  recipe: 1,
  itinerary: 1,
  horoscope: 1,
  challenge: 1,
  job_alert: 1,
  market_note: 1,
  deal: 1,
} satisfies Record<MessageKind, 1>);

const FILE_KINDS: MessageAttachment['kind'][] = ['image', 'video', 'audio', 'file'];

const wrong = (expected: string, ...path: string[]) => refuseFields({ path, code: 'invalid_type', expected });

/** A message opens its files to all who read it, so it may carry only its sender's, and the demo world's. */
export function checkAttachments(world: World, me: Person, attachments: MessageAttachment[] = []) {
  if (!Array.isArray(attachments)) wrong('array', 'attachments');
  for (const attachment of attachments) {
    checkOneOf(attachment, 'kind', FILE_KINDS);
    if (attachment.name !== undefined) checkText(attachment, 'name', { min: 0 });
    // Missing and null both count as 0 here and pass; a string such as "640" is refused.
    for (const measure of ['width', 'height', 'durationSeconds'] as const)
      if (typeof (attachment[measure] ?? 0) !== 'number') wrong('number', 'attachments', measure);
    const asset = assetBy(world, checkText(attachment, 'assetId'));
    // A file without an owner counts as the sender's own. An unknown file and somebody else's get
    // the same 404, so the answer doesn't reveal that the other one exists.
    if (!asset || (asset.ownerId ?? me.id) !== me.id) refuse(404, 'asset.not_found', 'File not found');
  }
}

const isWebAddress = (url: string) => /^https?:\/\//i.test(url) && URL.canParse(url);

function checkPoll(poll: NonNullable<NewMessage['poll']>) {
  checkText(poll, 'question');
  const { options, correctOption } = poll;
  if (!Array.isArray(options) || options.some((option) => typeof option !== 'string' || !option.trim()))
    wrong('string', 'poll', 'options');
  if (options.length < 2)
    refuseFields({ path: ['poll', 'options'], code: 'too_small', origin: 'array', minimum: 2 });
  // Compared without case and outer blanks: "Yes" and " yes " leave a set of one for two options,
  // which is refused.
  if (new Set(options.map((option) => option.trim().toLowerCase())).size < options.length)
    refuse(422, 'poll.same_answer', 'Two answers are the same');
  // An index counted from zero, so three options allow at most 2. Null or missing means there is
  // no right answer.
  if ((correctOption ?? null) !== null) checkWhole(poll, 'correctOption', { max: options.length - 1 });
}

/** Refuses what the contract forbids: it would reach every reader's screen as it is. */
export function checkMessage(world: World, me: Person, sent: NewMessage) {
  checkOneOf(sent, 'kind', KINDS);
  if (typeof (sent.body ?? '') !== 'string') wrong('string', 'body');
  if (typeof (sent.payload ?? {}) !== 'object') wrong('object', 'payload');
  checkAttachments(world, me, sent.attachments);
  if (sent.poll) checkPoll(sent.poll);
  if (sent.linkUrl !== undefined && !isWebAddress(checkText(sent, 'linkUrl'))) wrong('url', 'linkUrl');
  // Runs last, when the parts are known to be well formed. A body of blanks counts as empty, and
  // an empty attachment list doesn't help either.
  if (!sent.body?.trim() && !sent.attachments?.length && !sent.poll && !sent.payload && !sent.linkUrl)
    refuseFields({ path: ['body'], code: 'too_small', origin: 'string', minimum: 1 });
}

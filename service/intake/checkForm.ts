/*
 * Checks what is sent for intake forms: the answers against their questions, and the questions
 * themselves when a form is saved. Both sides hang on the FITS table: its keys are the types a
 * question may have, and its functions decide whether a value fits. Both also build their result
 * from known fields, so anything else in the request is left behind. The code after a refusal
 * counts on refuse and refuseFields not returning.
 */
import type { IntakeField, IntakeFieldType, IntakeForm, IntakeValue, IntakeValues } from '@/contract/intake';
import { checkOneOf, checkText } from '../frame/checkField';
import { refuse, refuseFields } from '../frame/Refusal';
import { assetBy } from '../uploads/storedAssets';
import type { Person } from '../world/Person';
import type { World } from '../world/World';

const MOST_QUESTIONS = 40;
const MOST_PHOTOS = 6;

type Fits = (value: IntakeValue, field: IntakeField, isMine: (assetId: unknown) => boolean) => boolean;

/**
 * Blank text does not fit, though the length is taken with the outer spaces.
 */
const textOf =
  (most: number): Fits =>
  (value) =>
    typeof value === 'string' && value.trim() !== '' && value.length <= most;

/**
 * The pattern alone would let '2023-02-30' through. Such a day gives either no valid date, where
 * toJSON is null, or one in March, which no longer starts with the text.
 */
const isDay = (text: string) => /^\d{4}-\d\d-\d\d$/.test(text) && !!new Date(text).toJSON()?.startsWith(text);

const FITS = {
  text: textOf(200),
  place: textOf(200),
  long_text: textOf(2000),
  number: (value) => typeof value === 'number',
  date: (value) => typeof value === 'string' && isDay(value),
  time: (value) => typeof value === 'string' && /^([01]\d|2[0-3]):[0-5]\d$/.test(value),
  choice: (value, { options = [] }) => options.some((option) => option === value),
  multi_choice: (value, { options = [] }) =>
    Array.isArray(value) && value.length > 0 && value.every((each) => options.includes(each)),
  toggle: (value) => typeof value === 'boolean',
  // An answer opens its files to the team, so it may name only its sender's.
  upload: (value, _, isMine) => isMine(value),
  photos: (value, _, isMine) =>
    Array.isArray(value) && value.length > 0 && value.length <= MOST_PHOTOS && value.every(isMine),
} satisfies Record<IntakeFieldType, Fits>;

const TYPES = Object.keys(FITS) as IntakeFieldType[];

/** The answers to the form's own questions; others are dropped. */
export function checkAnswers(
  world: World,
  me: Person,
  fields: IntakeField[],
  sent: IntakeValues | undefined,
) {
  // An unknown asset fails like someone else's, so the refusal does not tell which it was.
  const isMine = (id: unknown) => typeof id === 'string' && assetBy(world, id)?.ownerId === me.id;
  // A key such as 'constructor' is allowed, and on a plain object it would find something
  // inherited; the map holds only what was sent.
  const given = new Map(Object.entries(sent ?? {}));
  const values: IntakeValues = {};
  for (const field of fields) {
    const { key, type, required } = field;
    const value = given.get(key) ?? null;
    // Null counts as not answered, an empty string does not: '' for an optional text is refused as
    // invalid.
    if (value === null && required)
      refuse(422, 'intake.answer_missing', 'A question still needs your answer', { key });
    if (value === null) continue;
    if (!FITS[type](value, field, isMine))
      refuse(422, 'intake.answer_invalid', 'An answer does not fit its question', { key });
    values[key] = value;
  }
  return values;
}

const wrongFields = (message: string) => refuseFields({ path: ['fields'], code: 'custom', message });

function checkQuestion(field: IntakeField): IntakeField {
  const type = checkOneOf(field, 'type', TYPES);
  const key = checkText(field, 'key', { max: 36 });
  if (!/^[a-z][a-z0-9_]*$/.test(key)) wrongFields('A key has small letters, digits and _');
  const isPick = type === 'choice' || type === 'multi_choice';
  const options = Array.isArray(field.options)
    ? field.options.map((each) => checkText({ options: each }, 'options', { max: 200 }))
    : [];
  // Counted without repeats: 'Yes' twice is one option.
  if (isPick && new Set(options).size < 2) wrongFields('A choice needs two options');
  return {
    key,
    type,
    label: checkText(field, 'label', { max: 200 }),
    required: !!field.required,
    ...(isPick && { options: [...new Set(options)] }),
    ...(field.hint && { hint: checkText(field, 'hint', { max: 300 }) }),
    ...(field.section && { section: checkText(field, 'section', { max: 100 }) }),
    ...(field.profileKey && { profileKey: checkText(field, 'profileKey', { max: 36 }) }),
    ...((field.sensitive || type === 'photos') && { sensitive: true }),
  };
}

type FormContent = Pick<IntakeForm, 'title' | 'when' | 'fields'>;

export function checkForm(body: FormContent): FormContent {
  const title = checkText(body, 'title', { max: 140 });
  const when = checkOneOf(body, 'when', ['before_pay', 'after_pay'] as const);
  if (!Array.isArray(body.fields) || body.fields.length === 0 || body.fields.length > MOST_QUESTIONS)
    wrongFields(`A form has 1 to ${MOST_QUESTIONS} questions`);
  const fields = body.fields.map(checkQuestion);
  // Answers are stored by key, so two questions with the same key would overwrite each other.
  if (new Set(fields.map(({ key }) => key)).size < fields.length)
    wrongFields('Two questions have the same key');
  return { title, when, fields };
}

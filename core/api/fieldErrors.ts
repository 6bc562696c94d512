import type { ApiErrorBody, FieldProblem } from '@/contract/call';
import type { Strings } from '@/strings/Strings';

type FormTexts = Strings['common']['formErr'];

const MOST = 2;

/** "groupIds" gives "Group", "pricePaise" gives "Price", "displayName" gives "Display name". */
function spellOut(name: string) {
  const words = name
    .replace(/(Ids?|Paise)$/, '')
    .replace(/Keys$/, 's')
    .replace(/([a-z])([A-Z])/g, '$1 $2')
    .toLowerCase();
  return words.charAt(0).toUpperCase() + words.slice(1);
}

const has = (message: string, ...words: string[]) => words.some((word) => message.includes(word));

function messageOf(problem: FieldProblem | null, texts: FormTexts) {
  const { path = [], code, message = '', expected, origin, maximum, minimum } = problem ?? {};
  const name = path.findLast((step) => typeof step === 'string');
  if (!name) return texts.notSaved;
  const fields: Readonly<Record<string, string>> = texts.fields;
  const label = (Object.hasOwn(fields, name) && fields[name]) || spellOut(name);
  const ofText = origin === 'string' || has(message, 'string', 'character');
  const ofList = origin === 'array' || has(message, 'array');

  if (code === 'invalid_type') {
    if (expected === 'int' || has(message, 'expected int')) return texts.wholeNumber(label);
    return has(message, 'received undefined', 'received null') ? texts.missing(label) : texts.check(label);
  }
  if (code === 'too_big') {
    if (!Number.isFinite(maximum)) return texts.check(label);
    if (ofList) return texts.tooMany(label, maximum!);
    return ofText ? texts.tooLong(label, maximum!) : texts.tooBig(label, maximum!);
  }
  if (code === 'too_small') {
    if (ofText) return Number(minimum) <= 1 ? texts.missing(label) : texts.tooShort(label);
    if (ofList) return texts.missing(label);
    return Number.isFinite(minimum) ? texts.tooSmall(label, minimum!) : texts.check(label);
  }
  return texts.check(label);
}

/** What a person can mend in a form that the server refused: at most two sentences, or null. */
export function fieldErrors(body: ApiErrorBody | null | undefined, texts: FormTexts): string | null {
  if (!Array.isArray(body?.errors)) return null;
  const messages = new Set(body.errors.map((problem) => messageOf(problem, texts)).filter(Boolean));
  return [...messages].slice(0, MOST).join(' ') || null;
}

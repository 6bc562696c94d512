/**
 * Picks the listed parameters out of an address, as single strings; missing and empty ones are
 * left out.
 */
const PASSED_ON = [
  'communityId',
  'groupId',
  'messageId',
  'dm',
  'photos',
  'buy',
  'today',
  'tool',
  'justCreated',
] as const;

type UrlParams = Record<string, string | string[] | undefined>;

const first = (value: string | string[] | undefined) => (Array.isArray(value) ? value[0] : value);

/** What home is told of the address that the app was opened at. */
export function tabsParams(params: UrlParams): Record<string, string> {
  const passed: Record<string, string> = {};
  for (const name of PASSED_ON) {
    const value = first(params[name]);
    if (value) passed[name] = value;
  }
  const { id, groupId } = params;
  // An id counts as the community only beside a groupId, and never replaces a communityId that was
  // given.
  if (!passed.communityId && typeof id === 'string' && id && groupId) passed.communityId = id;
  return passed;
}

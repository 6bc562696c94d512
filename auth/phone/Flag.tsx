import { SvgDrawing } from '@/kit/icons/SvgDrawing';
import { Text } from '@/kit/text/Text';

import { flagOf } from './flagOf';
import { DEFAULT_COUNTRY } from './phoneParts';

const spokes = Array.from(
  { length: 12 },
  (_, at) => `<path d="M15 7.2V12.8" transform="rotate(${at * 15} 15 10)"/>`,
).join('');

const INDIA =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 30 20">' +
  '<path fill="#FF9933" d="M3 0h24a3 3 0 0 1 3 3v3.7H0V3a3 3 0 0 1 3-3z"/>' +
  '<path fill="#FFFFFF" d="M0 6.7h30v6.6H0z"/>' +
  '<path fill="#138808" d="M0 13.3h30V17a3 3 0 0 1-3 3H3a3 3 0 0 1-3-3z"/>' +
  `<g fill="none" stroke="#000080" stroke-width=".35"><circle cx="15" cy="10" r="2.8" stroke-width=".6"/>${spokes}</g></svg>`;

/** Desktop browsers have no flag letters, so the flag that most people see here is drawn. */
export const Flag = ({ country }: { country: string }) =>
  country === DEFAULT_COUNTRY ? (
    <SvgDrawing document={INDIA} width={24} height={16} />
  ) : (
    <Text style={{ fontSize: 18, lineHeight: 24 }}>{flagOf(country)}</Text>
  );

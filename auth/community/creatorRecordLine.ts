import { dotted, unstopped } from '@/core/format/dotted';
import type { Strings } from '@/strings/Strings';

interface RecordOptions {
  /** The years are years of teaching. */
  teaching?: boolean;
  city?: string;
}

/** Who a creator is, in one line; null when there is nothing to say. */
export function creatorRecordLine(
  strings: Pick<Strings, 'communityLines'>,
  tagline: string | null,
  years: number | null,
  { teaching = false, city = '' }: RecordOptions = {},
): string | null {
  const { creatorRecord } = strings.communityLines;
  const yearsText = teaching ? creatorRecord.yearsTeaching : creatorRecord.years;
  const facts = dotted(years && years > 0 ? yearsText(years) : '', city.trim());
  return dotted(facts ? unstopped(tagline) : tagline?.trim(), facts) || null;
}

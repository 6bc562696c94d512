/*
 * Shows one note about the creator's registration, and only for communities in the trading niche.
 * The niche comes from the caller or, failing that, from the community query; only once it matches
 * are the compliance notices loaded.
 */
import { useQuery } from '@tanstack/react-query';

import { useCurrent } from '@/core/communities/useCurrent';
import { useStrings } from '@/core/locale/useStrings';
import { SEBI_RULE } from '@/core/posts/postKinds';
import { communityQuery } from '@/core/queries/community';
import { complianceNoticesQuery } from '@/core/queries/compliance';
import { Note } from '@/kit/cards/Note';

interface CourseSebiNoteProps {
  communityId: string;
  /** Saves asking for the community. */
  niche?: string | null;
}

/** Says on courses and live sessions about markets whether the creator is registered. */
export function CourseSebiNote({ communityId, niche }: CourseSebiNoteProps) {
  const { registered, educationOnly } = useStrings().nicheA.courseSebi;
  const { all } = useCurrent();
  const asked = useQuery({ ...communityQuery(communityId), enabled: !niche });
  const isTrading = (niche || asked.data?.niche) === 'trading_finance';
  const { data } = useQuery({ ...complianceNoticesQuery(communityId), enabled: isTrading });
  // Waits for the notices, so the education-only text does not flash up before a registration is
  // known.
  if (!isTrading || !data) return null;
  const notice = data.notices.find(({ rule, audience }) => rule === SEBI_RULE && audience === 'members');
  const { number, kind = 'RA' } = notice?.params ?? {};
  const creator = all.find(({ id }) => id === communityId)?.creatorName;
  // Both number and creator name are needed. With number "INH1" and no kind, the label becomes
  // "SEBI RA INH1"; if either is missing, the education-only text stands.
  const text = number && creator ? registered(creator, `SEBI ${kind} ${number}`) : educationOnly;
  return <Note kitIcon="shield" text={text} />;
}

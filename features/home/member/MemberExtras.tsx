import { useMemberDay } from '../day/useMemberDay';
import type { HomeBodyProps } from '../HomeBodyProps';
import { FindCommunitiesRow } from '../rows/FindCommunitiesRow';
import { FromYourCreators } from '../rows/FromYourCreators';

/** What follows a member's communities and day. It waits for the day, which would push it down. */
export const MemberExtras = ({ all, byId }: HomeBodyProps) =>
  useMemberDay().loading ? null : (
    <>
      <FromYourCreators list={all} byId={byId} />
      <FindCommunitiesRow start />
    </>
  );

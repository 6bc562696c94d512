import type { HomeBodyProps } from '../HomeBodyProps';
import { FindCommunitiesRow } from '../rows/FindCommunitiesRow';
import { FromYourCreators } from '../rows/FromYourCreators';

/** What follows a member's communities and day. */
export const MemberExtras = ({ all, byId }: HomeBodyProps) => (
  <>
    <FromYourCreators list={all} byId={byId} />
    <FindCommunitiesRow start />
  </>
);

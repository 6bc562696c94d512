/*
 * Lays out an expert question session as a head with a round face and a footer with the price and
 * who is going.
 */
import { Avatar } from '@/kit/people/Avatar';

import type { HubBodyProps } from '../../frame/hubBody';
import type { Priced } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';

export interface ExpertQaData extends HubHeadData, Priced {
  photo?: string | null;
  /**
   * Names the avatar. Without a host the title is used, and an empty string if that is missing
   * too.
   */
  host?: string | null;
  going?: string | null;
}

export const ExpertQaChannel = ({ data }: HubBodyProps<ExpertQaData>) => (
  <>
    <HubTop
      head={data}
      thumb={<Avatar name={data.host ?? data.title ?? ''} uri={data.photo} size={46} shape="disc" />}
    />
    <HubFooter price={data.price} left={data.going} action={data.action} />
  </>
);

/*
 * Lays out a mastermind card: the head, one section for the members and the seats, and a footer
 * with the price. The section is left out when both are missing, so no empty block is rendered.
 */
import type { HubBodyProps } from '../../frame/hubBody';
import type { Priced, Seats } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import { HubPeople, type HubPerson } from '../../kit/pictures/HubPeople';
import { HubSection } from '../../kit/text/HubSection';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';
import { SeatsBar } from './SeatsBar';

export interface MastermindData extends HubHeadData, Priced {
  members?: string | null;
  /**
   * Needs members as well: with no members text the faces are not shown, even if this list is
   * full.
   */
  people?: readonly HubPerson[];
  seats?: Seats | null;
  note?: string | null;
}

export const MastermindChannel = ({ data }: HubBodyProps<MastermindData>) => (
  <>
    <HubTop head={data} />
    {data.members || data.seats ? (
      <HubSection gap={10}>
        {data.members ? <HubPeople people={data.people} text={data.members} /> : null}
        <SeatsBar seats={data.seats} />
      </HubSection>
    ) : null}
    <HubFooter price={data.price} note={data.note} action={data.action} />
  </>
);

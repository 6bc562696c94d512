/*
 * Draws a job offer: a head with the company's letter, the role and the place, then any chips,
 * then the apply button. The closed flag both changes the button's word and disables it.
 */
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';

import type { HubBodyProps } from '../../frame/hubBody';
import { HubFooter } from '../../kit/actions/HubFooter';
import { HubThumb } from '../../kit/pictures/HubThumb';
import { HubChips } from '../../kit/text/HubChips';
import { HubHead } from '../../kit/text/HubHead';
import { HubSection, HubSide } from '../../kit/text/HubSection';

export interface JobData {
  role: string;
  company: string;
  location?: string | null;
  chips: string[];
  closed: boolean;
  /**
   * The button calls this and not the onOpen of the body props, so the caller has to supply it
   * with the data.
   */
  onApply: () => void;
}

export function JobChannel({ data }: HubBodyProps<JobData>) {
  const { hubLinks } = useStrings();
  const { role, company, location, chips, closed, onApply } = data;
  // Takes the first character after trimming, so "  Acme" gives "A". A blank company gives
  // undefined.
  const [letter] = company.trim();
  const title = closed ? hubLinks.closed : hubLinks.apply;
  return (
    <>
      <HubSection rule={false}>
        <HubSide thumb={<HubThumb size={56} letter={letter} icon="briefcase" />}>
          <HubHead kicker={hubLinks.job} title={role} line={dotted(company.trim(), location)} />
        </HubSide>
      </HubSection>
      {chips.length ? (
        <HubSection>
          <HubChips items={chips} />
        </HubSection>
      ) : null}
      <HubFooter action={{ title, icon: 'briefcase', disabled: closed, onPress: onApply }} />
    </>
  );
}

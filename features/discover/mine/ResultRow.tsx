import type { ReactNode } from 'react';

import { Button } from '@/kit/buttons/Button';
import { Row } from '@/kit/rows/Row';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';

import { Highlight } from './Highlight';

export interface ResultsProps {
  term: string;
  /** Nothing stands above the section. */
  first?: boolean;
  /** Each row names its community. */
  showCommunity?: boolean;
  /** Just before a row leads away. */
  onOpened?: () => void;
}

interface ResultRowProps {
  theme: string | null;
  leading: ReactNode;
  text: string;
  term: string;
  meta: (string | false | undefined)[];
  label: string;
  /** The word on its button. */
  act?: string;
  onPress: () => void;
}

export const ResultRow = ({ theme, leading, text, term, meta, label, act, onPress }: ResultRowProps) => (
  <InCommunityColour theme={theme}>
    <Row
      wrap
      leading={leading}
      title={<Highlight text={text} term={term} />}
      meta={meta.filter(Boolean).join(' · ')}
      right={act ? <Button variant="mini" title={act} onPress={onPress} /> : undefined}
      accessibilityLabel={label}
      onPress={onPress}
    />
  </InCommunityColour>
);

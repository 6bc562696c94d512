import type { ReactNode } from 'react';

import { BigCard } from '@/kit/cards/BigCard';
import type { StatItem } from '@/kit/cards/statItem';

interface ProfileCardProps {
  name: string;
  photo?: string | null;
  cover?: string | null;
  verified?: boolean;
  line?: string | null;
  stats?: readonly StatItem[];
  /** Round buttons beside the name. */
  icons?: ReactNode;
  /** The person's page, below the rest. */
  link?: ReactNode;
  action?: ReactNode;
  /** Without a cover. */
  plain?: boolean;
}

/** A person as the head of a page. */
export const ProfileCard = ({
  name,
  photo,
  cover,
  verified = false,
  line,
  stats = [],
  icons,
  link,
  action,
  plain = false,
}: ProfileCardProps) => (
  <BigCard
    kind={plain ? 'plain' : 'profile'}
    cover={plain ? null : { uri: cover }}
    mark={{ name, uri: photo, person: true }}
    title={name}
    verified={verified}
    icons={icons}
    sub={line}
    counts={stats}
    action={action}
  >
    {link}
  </BigCard>
);

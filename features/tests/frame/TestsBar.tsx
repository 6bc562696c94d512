import type { ReactNode } from 'react';

import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { SubTop } from '@/kit/top/SubTop';
import { usePaneBack } from '@/shell/usePaneBack';

import { useTestsCtx } from './useTestsCtx';

interface TestsBarProps {
  title?: string;
  right?: ReactNode;
  /** The part of the community that it belongs to. */
  section?: string;
  /** In place of section and community. */
  subtitle?: string;
}

/** The head of every page of tests. */
export function TestsBar({ title, right, section, subtitle }: TestsBarProps) {
  const back = usePaneBack();
  const { communityName } = useTestsCtx();
  const { nicheA } = useStrings();
  const place = section
    ? dotted(section, communityName)
    : communityName && nicheA.programs.programsIn(communityName);
  return <SubTop title={title} subtitle={subtitle ?? (place || null)} right={right} onBack={back} />;
}

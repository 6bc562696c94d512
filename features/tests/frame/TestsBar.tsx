import type { ReactNode } from 'react';

import { dotted } from '@/core/format/dotted';
import { SubTop } from '@/kit/top/SubTop';
import { useCrumb } from '@/shell/tools/useCrumb';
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
  const crumb = useCrumb(communityName);
  const place = section ? dotted(section, communityName) : communityName && crumb;
  return <SubTop title={title} subtitle={subtitle ?? (place || null)} right={right} onBack={back} />;
}

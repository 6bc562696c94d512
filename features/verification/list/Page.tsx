/*
 * Wraps `ManagePage` with the title and section shared by the verification views, and passes the
 * remaining props straight through.
 */
import type { ReactNode } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { ManagePage } from '@/features/studio/ManagePage';

interface PageProps {
  communityId?: string;
  purpose?: string;
  footer?: ReactNode;
  children?: ReactNode;
}

export function Page(props: PageProps) {
  const { title, section } = useStrings().manageTab.verify;
  return <ManagePage title={title} section={section} {...props} />;
}

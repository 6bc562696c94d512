import { usePathname } from 'expo-router';

import { mayIn } from '@/core/communities/mayIn';
import { useCurrent } from '@/core/communities/useCurrent';
import { useStrings } from '@/core/locale/useStrings';

import { toolSectionAtPath } from './toolSectionAtPath';

/** Where a tool sits: "Sell · Riverside Runners". Null on pages that belong to no section. */
export function useToolCrumb(name?: string | null) {
  const { sections } = useStrings().final1121Manage;
  const section = toolSectionAtPath(usePathname());
  const { current } = useCurrent();
  const community = name || current?.name;
  return community && section ? `${sections[section]} · ${community}` : null;
}

/**
 * Where a page of a community sits: in the studio for those who run it, in the hub for its members. All pages say it in
 * the same words.
 */
export function useCrumb(name?: string | null, hubCrumb?: (community: string) => string) {
  const { commerce, studio } = useStrings();
  const { current } = useCurrent();
  const toolCrumb = useToolCrumb(name);
  const community = name || current?.name;
  if (!community) return null;
  const isStaff = mayIn(current, 'team');
  return isStaff ? (toolCrumb ?? studio.crumb(community)) : (hubCrumb ?? commerce.hubCrumb)(community);
}

/*
 * Shows a search field above cards of tool rows. While the field is blank, the listed tools stand
 * section by section, shared out over the columns; once something is typed, one card holds the
 * matches, or an empty state takes its place. The same `tools` feed the live lines, the search and
 * the sections, and both views draw through `rows`, so a press works alike in each. The jump hook
 * gets the outer view and the section heads, and those heads are mounted only while the search is
 * blank.
 */
import { useQueryClient } from '@tanstack/react-query';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { type TextInputInstance, View, type ViewInstance } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useToday } from '@/core/communities/useToday';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Card } from '@/kit/cards/Card';
import { SearchField } from '@/kit/fields/SearchField';
import { shareOut } from '@/kit/layout/Columns';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { useSecondTap } from '@/kit/press/useSecondTap';
import { EmptyState } from '@/kit/states/EmptyState';
import { toHref } from '@/shell/toHref';

import { ToolRow } from '../home/ToolRow';
import { prefetchTool } from '../prefetchTool';
import { type ManageTool, SECTION_ORDER, withRowTitle } from './manageTools';
import { findTools } from './toolSearch';
import type { ToolKey } from './toolTable';
import { type ToolTarget, useJumpTo } from './useJumpTo';
import { useToolLines } from './useToolLines';
import { useTools } from './useTools';
import { useToolWords } from './useToolWords';

interface ManageToolListProps {
  community: MyCommunity;
  /** What scrolls with the page, for finding a place on it. */
  page: RefObject<ViewInstance | null>;
  target?: ToolTarget | null;
  /** How many stand beside each other: what the page around them has room for. */
  columns?: number;
}

/** Everything that a creator can do in a community, section by section, and a search over it. */
export function ManageToolList({ community, page, target = null, columns = 1 }: ManageToolListProps) {
  const { creatorMenu, final1121Manage } = useStrings();
  const client = useQueryClient();
  const router = useWarmRouter();
  const isSecondTap = useSecondTap(community.id);
  const [query, setQuery] = useState('');
  const [last, setLast] = useState<ToolKey | null>(null);
  const field = useRef<TextInputInstance>(null);
  const tools = useTools(community);
  const lines = useToolLines(community, tools);
  const words = useToolWords(query);
  const { list, headOf, onLayout } = useJumpTo(target, page, useToday(community.id).isFetched);
  // Without a target both are undefined, and the effect below does nothing.
  const { search, nonce } = target ?? {};
  // The nonce is among the dependencies so that asking for the search again focuses the field
  // again, though `search` itself has not changed.
  useEffect(() => {
    if (search && nonce) field.current?.focus();
  }, [search, nonce]);

  // The live line wins over the tool's fixed hint, which stands in while `lines` has nothing for
  // that key.
  const rows = (some: readonly ManageTool[]) => (
    <Card kind="list">
      {some.map(({ key, icon, label, hint, href }, at) => (
        <ToolRow
          key={key}
          first={at === 0}
          icon={icon}
          title={label}
          meta={lines[key]?.line ?? hint}
          right={lines[key]?.right}
          count={lines[key]?.count}
          sel={key === last}
          onPressIn={() => prefetchTool(client, key, community.id)}
          onPress={() => {
            // Comes first, so that a repeated tap neither marks the row nor pushes the same page
            // twice.
            if (isSecondTap()) return;
            // Kept by key and not by position, so the same tool stays marked when the view changes
            // between search and sections.
            setLast(key);
            router.push(toHref(withRowTitle(key, href(community.id), label)));
          }}
        />
      ))}
    </Card>
  );

  // Searches all `tools`, so those with `searchOnly`, such as `share-card`, turn up here. Each is
  // matched by its live words, else its live line, else its hint.
  const found = findTools(
    tools,
    query,
    ({ key, hint }) => lines[key]?.words ?? lines[key]?.line ?? hint,
    words,
  );
  const listed = tools.filter(({ searchOnly }) => !searchOnly);
  // A section left without tools is dropped, so that no label stands above an empty card.
  const sections = SECTION_ORDER.map((key) => ({
    key,
    tools: listed.filter(({ section }) => section === key),
  })).filter((section) => section.tools.length > 0);
  // The label counts as one more row when sections are shared out: four tools weigh 5.
  const blocks = sections.map((section) => ({ ...section, weight: section.tools.length + 1 }));

  // React Native may flatten a view that only lays out others; `collapsable={false}` keeps this
  // one native, so that its ref can be measured. The section heads below need the same.
  return (
    <View ref={list} collapsable={false} onLayout={onLayout} style={{ gap: 16 }}>
      <SearchField
        ref={field}
        value={query}
        onChangeText={setQuery}
        placeholder={creatorMenu.find}
        autoCorrect={false}
      />
      {query.trim() ? (
        found.length ? (
          rows(found)
        ) : (
          <EmptyState
            kitIcon="search"
            title={creatorMenu.notFound(query.trim())}
            body={creatorMenu.notFoundBody}
          />
        )
      ) : (
        <View style={{ flexDirection: 'row', alignItems: 'flex-start', gap: 16 }}>
          {shareOut(blocks, columns).map((column, at) => (
            <View key={at} style={{ flex: 1, minWidth: 0, gap: 20 }}>
              {column.map((section) => (
                <View key={section.key} ref={headOf(section.key)} collapsable={false}>
                  <SectionLabel first tight text={final1121Manage.sections[section.key]} />
                  {rows(section.tools)}
                </View>
              ))}
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

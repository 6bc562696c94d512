/*
 * Draws a scrolling pane with the community's name, a row for each group of tools and, under the
 * active group, a card for each of its tools. The path decides what is marked: the closest listed
 * tool gives the group, and the catalogue is asked where no tool matches. Presses on groups and on
 * other tools go through `leaveUnlessAsked` before the router moves. When the open tool's card is
 * laid out, the pane scrolls just far enough to show it.
 */
import { Fragment, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View, type ViewInstance } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Card } from '@/kit/cards/Card';
import { useStatusInset } from '@/kit/layout/statusInset';
import { isUnsaved, leaveUnlessAsked } from '@/kit/layout/leaveAskers';
import { Count } from '@/kit/marks/Count';
import { Logo } from '@/kit/marks/Logo';
import { Row } from '@/kit/rows/Row';
import { logoOf } from '@/shell/communities/communityLook';
import { useMayOpen } from '@/shell/paths/mayOpen';
import { toHref } from '@/shell/toHref';
import { plainPath } from '@/shell/tools/toolSectionAtPath';
import { type WideToolKey, wideToolOf } from '@/shell/wide/wideToolOf';

import { useBadges } from '../menu/useBadges';
import { PlainIcon } from './PlainIcon';
import { toolAt, toolCatalogue } from './manageTools';
import { useTools } from './useTools';
import { stands, toolsFor, WIDE_TOOLS, wideToolHref } from './wideTools';

/** Below the open tool. */
const AIR = 24;

/**
 * `Object.keys` gives plain strings, hence the cast; the order of `WIDE_TOOLS` is kept.
 */
const KEYS = Object.keys(WIDE_TOOLS) as WideToolKey[];

interface ManageToolsPaneProps {
  community: MyCommunity;
  /** The address of the page beside it. */
  path: string;
}

/** Keeps the open tool in sight: each page has a pane of its own, which begins at its top. */
function useOpenInSight() {
  const pane = useRef<ScrollViewInstance>(null);
  const tool = useRef<ViewInstance>(null);
  // Measures the card against the scrolled content and not the screen, so that `y` does not change
  // with the scroll position. The pane's own height is measured after that, and only then is the
  // target known.
  const onLayout = () => {
    const inner = pane.current?.getInnerViewRef();
    if (!inner) return;
    // Puts the card's lower edge `AIR` above the pane's. A card at 900, 80 high, in a pane of 600
    // scrolls to 900 + 80 + 24 - 600 = 404; one at 200 would give -296, so the pane stays at 0.
    tool.current?.measureLayout(inner, (_x, y, _width, height) =>
      pane.current?.measure((_left, _top, _wide, shown) =>
        pane.current?.scrollTo({ y: Math.max(0, y + height + AIR - shown), animated: false }),
      ),
    );
  };
  return { pane, openTool: { ref: tool, onLayout } };
}

/** The groups of tools beside the page of one, and all tools of the group that is open. */
export function ManageToolsPane({ community, path }: ManageToolsPaneProps) {
  const { groups } = useStrings().creatorMenu;
  const router = useWarmRouter();
  const { id, name, role } = community;
  const opens = useMayOpen(id);
  // Tools that only the search finds get no card. On such a page the group can still come from
  // `toolCatalogue`, which keeps them.
  const tools = useTools(community).filter(({ searchOnly }) => !searchOnly);
  const current = toolAt(tools, id, path);
  const active = current?.group ?? wideToolOf(path, undefined, toolCatalogue);
  // Only the members row can carry a count; at zero or while it is undefined, no mark is drawn.
  const counts: Partial<Record<WideToolKey, number>> = { members: useBadges(id)['at-risk'] };
  const here = plainPath(path);
  const { pane, openTool } = useOpenInSight();
  // `flatMap` lets a group vanish by returning an empty list. The overview stays even without
  // tools of its own.
  const rows = toolsFor(KEYS, role === 'creator').flatMap((key) => {
    const own = tools.filter(({ group }) => group === key);
    if (key !== 'overview' && !own.length) return [];
    // A group leads to its own wide page if that stands and this person may open it, else to its
    // first tool. For groups other than the overview, the check above ensures that there is a
    // first tool.
    return {
      key,
      own,
      href: stands(key) && opens(wideToolHref(key, id)) ? wideToolHref(key, id) : own[0]!.href(id),
    };
  });
  function openGroup(href: string) {
    // Read before the callback, so that it tells how the form was at the moment of the press.
    const isForm = isUnsaved();
    leaveUnlessAsked(() => {
      // A form that was left doesn't wait below, to be sent once more.
      if (isForm && !router.canDismiss()) return router.replace(toHref(href));
      // With a page below, the form is taken off the stack before the new page opens; with none,
      // the line above replaces it instead. Without unsaved input, only `navigate` runs.
      if (isForm) router.dismiss();
      router.navigate(toHref(href));
    });
  }
  return (
    <ScrollView
      ref={pane}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.pane, { paddingTop: useStatusInset() + 12 }]}
    >
      <Row
        leading={<Logo uri={logoOf(community)} name={name} of={community} size={34} />}
        title={name}
        style={styles.head}
      />
      {rows.map(({ key, own, href }) => (
        <Fragment key={key}>
          <Row
            leading={<PlainIcon icon={WIDE_TOOLS[key].icon} />}
            title={groups[key].title}
            meta={groups[key].line}
            right={counts[key] ? <Count n={counts[key]} /> : null}
            sel={key === active}
            onPress={() => openGroup(href)}
            style={styles.row}
          />
          {key === active ? (
            <View style={styles.tools}>
              {own.map((tool) => {
                // Compares by identity, which holds because `own` and `current` are both picked
                // from the same `tools` array. Copying the tools in between would leave no card
                // marked.
                const isOpen = tool === current;
                // There is one ref for the open card, so only that card receives it; spreading
                // `false` adds nothing to the others.
                return (
                  <View key={tool.key} {...(isOpen && openTool)}>
                    <Card kind="list">
                      <Row
                        wrap
                        chevron
                        leading={<PlainIcon icon={tool.icon} />}
                        title={tool.label}
                        meta={tool.hint}
                        sel={isOpen}
                        onPress={() => {
                          // Only the tool's very own page ignores the press. From a page below it,
                          // such as one event's guests, the card is marked as open but still leads
                          // back to the tool's start.
                          if (plainPath(tool.href(id)) === here) return;
                          leaveUnlessAsked(() => {
                            // The address of a tool may name no community: its page takes the chosen one.
                            useCurrentCommunity.getState().set(id);
                            // Replaces the page, so that going from tool to tool does not pile up
                            // pages to go back through.
                            router.replace(toHref(tool.href(id)));
                          });
                        }}
                      />
                    </Card>
                  </View>
                );
              })}
            </View>
          ) : null}
        </Fragment>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  pane: { paddingHorizontal: 10, paddingBottom: 24, gap: 2 },
  head: { paddingHorizontal: 8, marginBottom: 8 },
  row: { paddingVertical: 9, paddingHorizontal: 8, borderRadius: 14, borderCurve: 'continuous' },
  tools: { gap: 8, marginTop: 4, marginBottom: 8 },
});

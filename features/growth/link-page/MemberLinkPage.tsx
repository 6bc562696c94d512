/*
 * Shows a member's address and links, where each change is saved at once and not collected in a
 * draft. The target opens the sheet for one link, and the save sends the whole new list beside the
 * one it was made from, then clears the target. Moving rows uses a mutation of its own, so it
 * neither makes the sheet busy nor puts an error in it.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { MyProfile, ProfileLink } from '@/contract/profile';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { shownUrl } from '@/shell/menu/linkPage';

import { isRepeatKind, QUICK_KINDS } from './linkKinds';
import { LinkMark, linkKindOf } from './LinkMark';
import { AddKinds } from './LinksEditor';
import { LinkSheet, type LinkSheetTarget } from './LinkSheet';
import { PageAddress } from './PageAddress';
import { ReorderRows } from './ReorderRows';
import { useArrangePage, useSavePage } from './useSavePage';

/** The page of somebody who runs no community: an address and links, each saved by itself. */
export function MemberLinkPage({ profile }: { profile: MyProfile }) {
  const explain = useErrorText();
  const { linkPage } = useStrings();
  const [target, setTarget] = useState<LinkSheetTarget | null>(null);
  const save = useSavePage(() => setTarget(null));
  const arrange = useArrangePage();
  const { links, handle } = profile;
  // An edit replaces the link at its position and a removal cuts that position out, so two links
  // with the same address are not mixed up. Both work on copies, which leaves the profile's list
  // as it was for `opened`.
  const put = (next: ProfileLink[]) => save.mutate({ links: { opened: links, typed: next } });
  // The reset comes first: the sheet takes its error from this mutation and would otherwise open
  // with the failure of an earlier link.
  const open = (next: LinkSheetTarget) => {
    save.reset();
    setTarget(next);
  };
  // Compares the kind that a link is drawn as, not the stored one. A link stored as 'other' whose
  // address leads to a known network therefore takes that network off the offers.
  const offered = QUICK_KINDS.filter(
    (kind) => isRepeatKind(kind) || !links.some((link) => linkKindOf(link) === kind),
  );
  // Row keys are built from addresses. The first row with an address gets no number and a repeat
  // gets its position: A, B, A become "A ", "B " and "A 2". Keys thus stay distinct with repeats,
  // and a link whose address occurs once keeps its key when it is moved.
  return (
    <>
      <PageAddress profile={profile} />
      <View>
        <SectionLabel first text={linkPage.links} sub={handle ? linkPage.linksPurpose : undefined} />
        {handle ? (
          <Card kind="list">
            <ReorderRows
              handleAt="end"
              items={links}
              keyOf={({ url }, at) =>
                `${url} ${links.findIndex((link) => link.url === url) === at ? '' : at}`
              }
              onReorder={(next) => arrange.mutate({ links: { opened: links, typed: next } })}
              renderRow={(link, at) => (
                <Row
                  leading={<LinkMark kind={linkKindOf(link)} />}
                  title={link.label}
                  meta={link.description ?? shownUrl(link.url)}
                  accessibilityLabel={linkPage.editNamed(link.label)}
                  onPress={() => open({ mode: 'edit', link, at })}
                />
              )}
            />
            <AddKinds
              kinds={offered}
              onAdd={(kind) => open(isRepeatKind(kind) ? { mode: 'other' } : { mode: 'quick', kind })}
            />
          </Card>
        ) : (
          <Note kitIcon="link" text={linkPage.handleFirst} />
        )}
      </View>
      <LinkSheet
        target={target}
        busy={save.isPending}
        error={save.error && explain(save.error)}
        onClose={() => setTarget(null)}
        onSave={(link, { mode, ...from }) =>
          put('at' in from && mode === 'edit' ? links.with(from.at, link) : [...links, link])
        }
        onRemove={(from) => from.mode === 'edit' && put(links.toSpliced(from.at, 1))}
      />
    </>
  );
}

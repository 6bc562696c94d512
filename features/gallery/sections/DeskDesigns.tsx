/*
 * Shows the moderation desk: three full designs with their own demo data, then one appeal and one
 * held message drawn first as list rows and then as cards. Those two items are built here from a
 * shared decision and a shared member. Nothing is loaded, and pressing a list row does nothing.
 */
import { View } from 'react-native';

import type { ModerationAppeal } from '@/contract/moderation';
import { ManageSafe11, manageSafe11Demo } from '@/features/desk/designs/ManageSafe11';
import { ManageSafe19, manageSafe19Demo } from '@/features/desk/designs/ManageSafe19';
import { ManageSafe20, manageSafe20Demo } from '@/features/desk/designs/ManageSafe20';
import { MasterRow } from '../pieces/desk/MasterRow';
import { HeldNote } from '@/features/desk/notes/DeskNotes';
import { type DeskRow, RequestRow } from '@/features/desk/RequestRow';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';

const at = '2026-12-24T09:00:00.000Z';
const rohit = { displayName: 'Rohit Shinde', alias: 'Rohit' };
/**
 * Holds the fields that both items need. The appeal uses it unchanged, as a warning given by a
 * human, while the queue item spreads it first and then replaces the action, reason and decider.
 */
const decision = {
  action: 'warn',
  reason: 'Please do not shout at people who walk.',
  decidedBy: 'human',
  ai: null,
  subjectId: 'm',
  subjectKind: 'member',
};
/**
 * The escalation time is a fixed 48 hours after the creation time, so move both together if the
 * sample should keep that gap.
 */
const appeal: ModerationAppeal = {
  id: 'a',
  decisionId: 'd',
  decision,
  status: 'open',
  text: 'I shouted “well done”. She was far away.',
  createdAt: at,
  decidedAt: null,
  decisionNote: null,
  escalateAt: '2026-12-26T09:00:00.000Z',
  member: rohit,
};
/**
 * The two kinds must stay different, because the kind serves as the React key in both lists below.
 * A second appeal here would give two siblings the same key.
 */
const rows: DeskRow[] = [
  { kind: 'appeal', at, item: appeal },
  {
    kind: 'queue',
    at,
    item: {
      decision: {
        ...decision,
        id: 'd2',
        action: 'hold',
        reason: 'contains phone_number',
        decidedBy: 'rule',
        evidence: null,
        membershipId: null,
        strikeNumber: null,
        createdAt: at,
        overturned: false,
        appeal: null,
      },
      message: {
        id: 'm',
        groupId: 'g',
        title: null,
        body: 'Call me on 98220 41136.',
        createdAt: at,
        attachments: [],
      },
      member: rohit,
    },
  },
];
const none = () => undefined;

/**
 * With two rows, index 0 is drawn as selected and first, and index 1 as last, so the list shows
 * both of its ends. The selection is fixed and does not follow presses.
 */
const Samples = () => (
  <>
    <Sample label="A moderator’s home">
      <View style={{ height: 760 }}>
        <ManageSafe11 {...manageSafe11Demo} />
      </View>
    </Sample>
    <Sample label="Appeals">
      <View style={{ height: 760 }}>
        <ManageSafe19 {...manageSafe19Demo} />
      </View>
    </Sample>
    <Sample label="Reports">
      <View style={{ height: 760 }}>
        <ManageSafe20 {...manageSafe20Demo} />
      </View>
    </Sample>
    <Sample label="A list and its cards">
      {rows.map((row, index) => (
        <MasterRow
          key={row.kind}
          row={row}
          tab="appeals"
          selected={index === 0}
          first={index === 0}
          last={index === rows.length - 1}
          onPress={none}
        />
      ))}
      {rows.map((row) => (
        <RequestRow key={row.kind} row={row} />
      ))}
    </Sample>
    <Sample label="The desk’s tags">
      <HeldNote />
    </Sample>
  </>
);

export const section: GallerySection = { title: 'DeskDesigns', Samples };

/*
 * Holds the sample enquiries from brands and turns them into full records for one creator;
 * everybody else starts with an empty list. The order of the entries is the order of the answer,
 * so a newer enquiry belongs at the top. Keys must not look like whole numbers, because JavaScript
 * would move those to the front. Each key also goes into the id of its enquiry.
 */
import type { BrandEnquiry } from '@/contract/brands';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { personId } from '../world/people';
import type { Person } from '../world/Person';

/**
 * What each sample must say for itself; the rest is optional. The defaults are spread first and
 * the sample after them, so what it names wins: ghatgrip keeps its canDm of true, while tendercoco
 * gets false. Budgets are in paise, so 1_800_000 is ₹18,000.
 */
type Told = Pick<BrandEnquiry, 'brandName' | 'contactEmail' | 'brief' | 'budgetPaise' | 'status'> &
  Partial<BrandEnquiry>;

/** The first one has a chat; the others came by e-mail. */
const demoEnquiries: Record<string, Told> = {
  ghatgrip: {
    brandName: 'Ghatgrip Shoes',
    contactName: 'Rohit Shinde',
    contactEmail: 'rohit@ghatgrip.example',
    brief: 'One reel from a Sunday run in our new trail shoe, and a post in the club’s channel.',
    budgetPaise: 1_800_000,
    status: 'new',
    canDm: true,
  },
  tendercoco: {
    brandName: 'Tender Coco',
    contactEmail: 'hello@tendercoco.example',
    brief: 'Coconut water at the finish of your monthly 10K, with our stall in two pictures.',
    budgetPaise: null,
    status: 'new',
  },
  stride: {
    brandName: 'Stride Sports Club',
    contactName: 'Anita Kulkarni',
    contactEmail: 'anita@stride.example',
    replyCc: 'events@stride.example',
    brief: 'Three stories in the week before our night run in October.',
    budgetPaise: 1_200_000,
    status: 'negotiating',
    notes: 'Asked for ₹15,000. They call back on Friday.',
  },
  millet: {
    brandName: 'Millet Morning',
    contactName: 'Farida Contractor',
    contactEmail: 'farida@milletmorning.example',
    brief: 'One reel: what you eat before a long run.',
    budgetPaise: 2_500_000,
    gstin: '27ABCDE1234F1Z5',
    status: 'live',
  },
  trailmart: {
    brandName: 'Trailmart',
    contactEmail: 'brands@trailmart.example',
    brief: 'A post about our running belt, with a code for your members.',
    budgetPaise: 800_000,
    status: 'done',
  },
  quickslim: {
    brandName: 'Quick Slim Tea',
    contactEmail: 'deals@quickslim.example',
    brief: 'Say that our tea burns fat in seven days.',
    budgetPaise: 4_000_000,
    status: 'declined',
    notes: 'Declined: Not something I can promise people.',
  },
};

/** What brands wrote to a creator, newest first. */
export const enquiriesOf = keptFor(({ id }: Person): BrandEnquiry[] =>
  id === personId('meera')
    ? Object.entries(demoEnquiries).map(([key, told]) => ({
        id: demoId(`enquiry ${key}`),
        replyCc: null,
        notes: null,
        declineReason: null,
        canDm: false,
        ...told,
      }))
    : [],
);

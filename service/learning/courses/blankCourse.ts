import type { StoredCommunity } from '../../world/StoredCommunity';
import type { StoredCourse } from './StoredCourse';

/** A free draft without lessons, listed in its own community. */
export const blankCourse = (community: StoredCommunity, id: string, title: string): StoredCourse => ({
  id,
  productId: id,
  title,
  status: 'draft',
  description: null,
  details: null,
  coverAssetId: null,
  price: null,
  outcomes: [],
  drip: null,
  deviceLimit: 2,
  watermark: false,
  allowPdfDownload: true,
  certificateEnabled: true,
  passMark: 70,
  languages: [],
  expiresAfterDays: null,
  accessEndsAt: null,
  plannedLessons: null,
  endNote: null,
  priceWaits: false,
  weeklyRelease: false,
  liveCall: null,
  modules: [],
  listedIn: [community],
  plans: [],
  students: new Map(),
});

import type { MessageAttachment, SentMessage } from './groupMessage';
import type { Keyed } from './keyed';
import type { HoroscopePayload } from './nichePosts';

export type Diet = 'veg' | 'egg' | 'non_veg';
export type Meal = 'breakfast' | 'lunch' | 'dinner' | 'snack';

export interface IngredientItem {
  name: string;
  qty?: number;
  /** As its author wrote it. */
  unit?: string;
}

export interface RecipeStep {
  text: string;
  /** From 5 seconds to a day. */
  timerSeconds?: number;
}

export type RecipePayload = {
  type: 'recipe';
  title: string;
  minutes: number | null;
  serves: number | null;
  proteinGrams: number | null;
  diet: Diet | null;
  kcal: number | null;
  meal: Meal | null;
  tags: string[];
  ingredients: string[];
  steps: string[];
  /** The same lines once more, read. Older posts have none. */
  ingredientItems?: IngredientItem[];
  stepItems?: RecipeStep[];
};

export interface TripDay {
  title?: string;
  stops: string[];
}

export type ItineraryPayload = {
  type: 'itinerary';
  title: string;
  budgetPaise: number | null;
  bestSeason: string | null;
  region: string | null;
  days: TripDay[];
  joinUrl: string | null;
};

export interface ActivityMaterial {
  name: string;
  note?: string;
}

export interface ActivityStep {
  text: string;
  note?: string;
}

export type ActivityPayload = {
  type: 'activity';
  title: string;
  ageBand: string | null;
  minutes: number | null;
  builds: string | null;
  materials: ActivityMaterial[];
  steps: ActivityStep[];
  safety: string | null;
};

export type Verdict = 'pick' | 'good' | 'ok' | 'skip';

export interface ToolVerdict {
  tool: string;
  line?: string;
  verdict: Verdict;
}

export type ReviewPayload = {
  type: 'review';
  title: string;
  testedOn: string;
  summary: string | null;
  verdicts: ToolVerdict[];
  priceNote: string | null;
};

export type FixPayload = {
  type: 'fix';
  prompt: string;
  why: string | null;
  /** The post that it answers. */
  forMessageId: string | null;
  /** The platform sets it when whoever asked says that it works. */
  fixedAt?: string | null;
};

export type PhotoPayload = { type: 'photo'; caption: string | null };

export interface LookTag {
  /** Fractions of the whole photo's width and height. */
  x: number;
  y: number;
  product: string;
  pricePaise?: number;
  /** Empty without a link. */
  url: string;
  pickId?: string;
  productId?: string;
}

export type LookPayload = {
  type: 'look';
  title: string;
  imageAssetId: string;
  /** A tag's number is its place here, from 1. */
  tags: LookTag[];
  stylistBookingTypeId?: string;
  series?: string;
};

export type StructuredPayload =
  | RecipePayload
  | ItineraryPayload
  | ActivityPayload
  | ReviewPayload
  | FixPayload
  | PhotoPayload
  | LookPayload
  | HoroscopePayload;

export interface StructuredPostRequest extends Keyed {
  post: StructuredPayload;
  attachments: MessageAttachment[];
  paidPartnership: boolean;
  silent: boolean;
  scheduledAt?: string;
}

/** Whether the asker has done an activity. */
export interface ActivityLog {
  done: boolean;
}

export interface StructuredPostEndpoints {
  /** For the team; a member may post a photo, which is held until the team has seen it. */
  '/v1/communities/{communityId}/groups/{groupId}/posts/structured': {
    post: { body: StructuredPostRequest; answer: SentMessage };
  };
  /** For whoever wrote the post that the fix answers. */
  '/v1/communities/{communityId}/groups/{groupId}/posts/{messageId}/fixed': {
    put: { answer: { fixedAt: string | null } };
    delete: { answer: { fixedAt: string | null } };
  };
  '/v1/communities/{communityId}/activities/{messageId}/done': {
    get: { answer: ActivityLog };
    put: { answer: ActivityLog };
    delete: { answer: ActivityLog };
  };
}

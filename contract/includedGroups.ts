import type { GroupType } from './group';

/** A group that buyers of a product join: for these many days, or with null for as long as they own it. */
export interface IncludedGroupPick {
  groupId: string;
  accessDays: number | null;
}

export interface IncludedGroups {
  groups: (IncludedGroupPick & { name: string; type: GroupType })[];
  /** The days of people who buy earlier count from here. */
  startsAt: string | null;
}

/** A group that a purchase has opened for me. */
export interface IncludedGroup {
  groupId: string;
  communityId: string;
  name: string;
  type: GroupType;
  /** Null for life, or for as long as they are in the class. */
  expiresAt: string | null;
  /** It comes with a class by the month, and closes to whoever leaves that. */
  whileInClass?: boolean;
}

export interface IncludedGroupsEndpoints {
  '/v1/me/included-groups': {
    get: { query: { orderId?: string; productId?: string }; answer: { groups: IncludedGroup[] } };
  };
  '/v1/communities/{communityId}/products/{productId}/included-groups': {
    get: { answer: IncludedGroups };
    put: {
      body: {
        /** Takes the place of the product's list. */
        groups: IncludedGroupPick[];
        /** Also lets those in who have bought already. */
        backfill: boolean;
        /** The groups that they join, if not all of the list: for the others the creator may have said no. */
        backfillGroupIds?: string[];
        /** Without it a change that takes a group from buyers is refused: "included_groups.buyers_lose", with their number as `buyers`. */
        confirmRemoval: boolean;
      };
      /** `earlierBuyers`: how many own the product and are not in a group that is new on the list. */
      answer: IncludedGroups & { earlierBuyers: number };
    };
  };
}

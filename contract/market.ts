import type { Address } from './address';
import type { GiftRecipient, NewGiftOrder } from './gifts';
import type { Keyed } from './keyed';
import type { MarketOrder, SellerOrder } from './marketOrders';
import type { Order, OrderFile, PlacedOrder } from './orders';
import type { NewProduct, ProductChange } from './productWrites';
import type { PlanInterval } from './subscriptions';

export type MarketKind = 'physical' | 'digital';

/** One thing to choose, such as the size. */
export interface ProductOption {
  name: string;
  values: string[];
}

/** One combination of a product's options. */
export interface ProductVariant {
  id: string;
  label: string;
  options: Record<string, string>;
  pricePaise: number;
  mrpPaise: number | null;
  stock: number;
  low: boolean;
  restockOn: string | null;
  /** I asked to be told when it is back. */
  alertOn: boolean;
  sku?: string | null;
  imageKey?: string | null;
  /** Otherwise its price follows the product's. */
  ownPrice?: boolean;
  /** For the seller: how many asked to be told when it is back. */
  waiting?: number;
  /** For the seller: all that is left is held by orders that are yet to be paid. Others read that it is sold out. */
  allHeld?: boolean;
}

export interface ProductShipping {
  feePaise: number;
  freeAbovePaise: number | null;
  dispatchDays: { min: number; max: number } | null;
}

export interface FoodLabel {
  fssaiNumber: string;
  netQuantity: string;
  ingredients: string;
  allergens: string;
  bestBefore: string;
  veg?: 'veg' | 'egg' | 'non_veg';
}

/** A pack of prompts. */
export interface ProductPack {
  promptCount: number;
  tools: string[];
  /** The day on which the creator last tried them. */
  testedOn: string | null;
  /** One prompt that everyone may copy. */
  sample: string | null;
}

export interface BundleItem {
  productId: string;
  name: string;
  kind: MarketKind | 'course' | 'membership';
  /** Of a membership. */
  months: number | null;
}

export interface MarketProduct {
  id: string;
  kind: MarketKind;
  name: string;
  /** "paid_members": only members of a paid group or class, or of a community whose door is paid, can open and buy it. */
  visibility: 'everyone' | 'paid_members';
  description: string;
  details: string | null;
  pricePaise: number;
  /** Shown struck through when it is above the price. */
  mrpPaise: number | null;
  /** The first is the cover. */
  imageKeys: string[];
  category: string | null;
  /** Null where it is not counted, or counted for each variant. */
  stock: number | null;
  stockStart: number | null;
  lowStock: boolean;
  /** The day on which a sold-out product is expected back. */
  restockOn: string | null;
  /** Of a product without variants: I asked to be told when it is back. */
  alertOn: boolean;
  shipping: ProductShipping | null;
  giftWrap: { label: string; feePaise: number } | null;
  /** A digital product without one is delivered by hand. */
  file: OrderFile | null;
  facts: Record<'sizeRange' | 'material' | 'care' | 'format' | 'kindWord' | 'usage', string | null>;
  foodLabel?: FoodLabel;
  pack?: ProductPack;
  bundle?: { items: BundleItem[] };
  options: ProductOption[];
  variants: ProductVariant[];
  /** Only ever true for digital products: the others can be bought again. */
  owned: boolean;
  /** It is sold out to others: an order that I have yet to pay holds the last of it. */
  toPay?: boolean;
}

/** A product as its seller sees it. */
export interface ManagedProduct extends MarketProduct {
  status: 'active' | 'draft' | 'archived';
  fileAssetId: string | null;
  lowStockAt: number | null;
  hideSoldOut: boolean;
  /** All that is left is held by orders that are yet to be paid: buyers read that it is sold out. */
  allHeld?: boolean;
  linkedCourseId: string | null;
  /** Its 0 is not its price, which is held on a phone or not typed yet: it cannot go on sale. */
  priceWaits?: boolean;
  /** Only in the seller's list. */
  sold30d?: number;
  /** Unknown for the oldest ones. */
  createdAt?: string;
  platformUnlisted?: { reason: string } | null;
}

export interface MarketListing {
  products: MarketProduct[];
}

/** What is still told of a product that is no longer sold. */
export type RetiredProduct = Pick<MarketProduct, 'id' | 'kind' | 'name' | 'imageKeys' | 'owned'>;

export interface PinCheck {
  valid: boolean;
  /** The code lies in another state than the one that was typed. */
  stateMismatch: boolean;
  place: string | null;
  states: string[];
}

export interface MarketItem {
  productId: string;
  variantId?: string;
  quantity: number;
}

export interface NewMarketOrder {
  items: MarketItem[];
  couponCode?: string;
  fromPostId?: string;
  /** Needed when something is physical. Of a gift it is the friend's. */
  shippingAddress?: Address;
  parcelGift?: { note?: string; hidePrice: boolean; wrap: boolean };
}

export interface BoughtFile {
  assetId: string;
  name: string;
  mimeType: string;
}

/** Lines that cannot be had count for nothing. */
export interface MarketQuote {
  lines: {
    productId: string;
    variantId: string | null;
    kind: MarketKind;
    /** As many as were asked for can be had. */
    inStock: boolean;
    /** How many there are, where that is too few. */
    stockLeft: number | null;
    /** A digital product that I have already; it is never in stock. */
    owned: boolean;
    /** It is for paid members, and I am none by now; it is never in stock. */
    forPaid?: boolean;
    unitPricePaise: number;
  }[];
  itemsPaise: number;
  shippingPaise: number;
  giftWrapPaise: number;
  discountPaise: number;
  totalPaise: number;
  physical: boolean;
  /**
   * `problem` is the code of the refusal, where one was asked for and is not applied. `minOrderPaise` comes with
   * "coupon.min_order".
   */
  coupon: { applied: boolean; code: string | null; problem?: string; minOrderPaise?: number };
  /** Without a GST number of its seller, no business can claim the tax. */
  sellerHasGstin: boolean;
}

export type OrderLane = 'new' | 'to_ship' | 'shipped' | 'delivered' | 'returns';

export interface Coupon {
  id: string;
  /** An automatic discount has no code. */
  kind: 'coupon' | 'automatic';
  code: string | null;
  discountType: 'percent' | 'amount';
  /** A whole percentage, or paise. */
  value: number;
  /** Empty: every product. */
  productIds: string[];
  includesCourses: boolean;
  audience: 'all' | 'plan' | 'any_paid';
  planProductId: string | null;
  planName: string | null;
  minOrderPaise: number;
  usesPerMember: number | null;
  maxUses: number | null;
  usedCount: number;
  validTill: string | null;
  archivedAt: string | null;
}

export type NewCoupon = Omit<Coupon, 'id' | 'code' | 'planName' | 'usedCount' | 'archivedAt'> & {
  code?: string;
};

export interface GiftPlanOption {
  productId: string;
  name: string;
  /** Shown in place of the name. */
  groupName: string | null;
  pricePaise: number;
  interval: PlanInterval;
}

export interface MarketEndpoints {
  '/v1/communities/{communityId}/market': { get: { answer: MarketListing } };
  /** 403 "market.members_only" for a product of paid members, 404 for one that is no longer sold. */
  '/v1/communities/{communityId}/market/products/{productId}': { get: { answer: MarketProduct } };
  '/v1/communities/{communityId}/market/products/{productId}/retired': { get: { answer: RetiredProduct } };
  '/v1/communities/{communityId}/market/pincode/{pincode}': {
    get: { query: { state?: string }; answer: PinCheck };
  };
  '/v1/communities/{communityId}/market/products/{productId}/stock-alert': {
    post: { body: { variantId?: string }; answer: { alertOn: boolean } };
    delete: { query: { variantId?: string }; answer: { alertOn: boolean } };
  };
  '/v1/communities/{communityId}/market/products/{productId}/download': { get: { answer: BoughtFile } };
  '/v1/me/orders/{orderId}/items/{itemId}/download': {
    get: { query: { part?: string }; answer: BoughtFile };
  };
  '/v1/communities/{communityId}/market/quote': {
    post: { body: { items: MarketItem[]; couponCode?: string; giftWrap?: boolean }; answer: MarketQuote };
  };
  '/v1/communities/{communityId}/market/orders': {
    get: { answer: { orders: MarketOrder[] } };
    /** Takes the stock, and gives up my earlier unpaid orders here. 409 "market.sold_out". */
    post: { body: NewMarketOrder | NewGiftOrder; answer: PlacedOrder };
  };
  '/v1/communities/{communityId}/market/orders/{orderId}': { get: { answer: MarketOrder } };
  '/v1/communities/{communityId}/market/orders/{orderId}/return': {
    post: { body: { reason: string }; answer: MarketOrder };
  };
  /** Another variant at the same price, until it is packed. 409 "market.sold_out". */
  '/v1/communities/{communityId}/market/orders/{orderId}/items/{itemId}/variant': {
    put: { body: { variantId: string }; answer: MarketOrder };
  };
  /** What stands on the card of a gift, until it is packed. */
  '/v1/communities/{communityId}/market/orders/{orderId}/gift-note': {
    put: { body: { note: string }; answer: MarketOrder };
  };
  /** Where it goes, until it is packed. */
  '/v1/communities/{communityId}/market/orders/{orderId}/address': {
    put: { body: { shippingAddress: Address }; answer: MarketOrder };
  };
  /** For whom a plan is, until it is handed over. 409 "gift.given". */
  '/v1/communities/{communityId}/market/orders/{orderId}/gift': {
    put: { body: GiftRecipient; answer: Order };
  };
  '/v1/communities/{communityId}/market/orders/{orderId}/invoice-buyer': {
    /** Also while it is unpaid, for the invoice to come. Both are empty where the firm is taken off. */
    post: { body: { gstin: string; company: string }; answer: { ok: true } };
  };
  '/v1/communities/{communityId}/market/manage/orders': {
    get: {
      /** All orders without a lane. */
      query: { tab?: OrderLane; limit?: number };
      answer: {
        orders: SellerOrder[];
        counts: Record<OrderLane, number>;
        /** The returns that the reader may decide, and has to: not those whose parcel is on its way. */
        returnsToAnswer?: number;
      };
    };
  };
  '/v1/communities/{communityId}/market/manage/orders/{orderId}': { get: { answer: SellerOrder } };
  '/v1/communities/{communityId}/market/gifts/options': { get: { answer: { plans: GiftPlanOption[] } } };
  '/v1/communities/{communityId}/market/manage/products': {
    get: { answer: { products: ManagedProduct[] } };
    /** 403 "creator.unverified" for an active one with a price, also when it is changed. */
    post: { body: NewProduct & Keyed; answer: ManagedProduct };
  };
  '/v1/communities/{communityId}/market/manage/products/{productId}': {
    get: { answer: ManagedProduct };
    patch: { body: ProductChange; answer: ManagedProduct };
  };
  '/v1/communities/{communityId}/market/manage/coupons': {
    get: { answer: { coupons: Coupon[] } };
    /** 409 "coupon.code_taken"; the code of an archived one is free, which then can't be restored any more. */
    post: { body: NewCoupon; answer: Coupon };
  };
  '/v1/communities/{communityId}/market/manage/coupons/{couponId}': {
    patch: { body: { archived: boolean }; answer: Coupon };
  };
}

import type { ManagedProduct, MarketKind, ProductPack } from './market';

type AsStored =
  | 'name'
  | 'description'
  | 'details'
  | 'pricePaise'
  | 'mrpPaise'
  | 'priceWaits'
  | 'imageKeys'
  | 'visibility'
  | 'category'
  | 'shipping'
  | 'stock'
  | 'giftWrap'
  | 'restockOn'
  | 'facts'
  | 'linkedCourseId'
  | 'status'
  | 'options'
  | 'lowStockAt'
  | 'hideSoldOut';

/** What is left out stays as it is. */
export interface ProductChange extends Partial<Pick<ManagedProduct, AsStored>> {
  fileAssetId?: string;
  /** How many there were when `stock` was sent: what sells until it arrives comes off it. */
  stockSeen?: number;
  /** Null takes it off. */
  foodLabel?: ManagedProduct['foodLabel'] | null;
  pack?: Omit<ProductPack, 'promptCount'> | null;
  /** Market products, courses and paid groups, each by the id that it is sold under. */
  bundle?: { items: { productId: string; months?: number | null }[] };
}

export interface NewProduct extends ProductChange {
  kind: MarketKind;
  name: string;
}

export interface VariantWrite {
  /** Without one the variant is made anew. */
  id?: string;
  sku: string;
  options: Record<string, string>;
  /** Null: the product's price. */
  pricePaise: number | null;
  stock: number;
  /** As with a product. */
  stockSeen?: number;
  imageKey?: string;
  restockOn: string | null;
}

export interface PackPrompt {
  title: string | null;
  text: string;
}

export interface PackPrompts {
  prompts: PackPrompt[];
  /** The newest first. */
  versions: { number: number; note: string | null; count: number; savedAt: string }[];
}

export interface ProductWriteEndpoints {
  /** Keeps the variants whose id is sent, and drops the others. */
  '/v1/communities/{communityId}/market/manage/products/{productId}/variants': {
    put: {
      /** `variantsSeen`: as they stood when `variants` was sent. What colleagues save until it arrives stays. */
      body: { variants: VariantWrite[]; variantsSeen?: VariantWrite[] };
      answer: ManagedProduct;
    };
  };
  '/v1/communities/{communityId}/products/{productId}/prompts': {
    get: { answer: PackPrompts };
    /** Replaces them all. */
    put: { body: { prompts: PackPrompt[]; note?: string }; answer: PackPrompts };
  };
}

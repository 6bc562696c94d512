/*
 * Gives the seller's pages their reads, each hook handing one query from core/queries/market to
 * useQuery. Components that use the same hook with the same arguments share one cache entry.
 */
import { useQuery } from '@tanstack/react-query';

import type { OrderLane } from '@/contract/market';
import {
  couponsQuery,
  manageComparisonsQuery,
  manageOrderQuery,
  manageOrdersQuery,
  managePicksQuery,
  manageProductQuery,
  manageProductsQuery,
} from '@/core/queries/market';

export const useManageProducts = (communityId: string) => useQuery(manageProductsQuery(communityId));

/** Without an id the product is new, and nothing is asked. */
export const useManageProduct = (communityId: string, productId?: string) =>
  useQuery(manageProductQuery(communityId, productId));

export const useCoupons = (communityId: string) => useQuery(couponsQuery(communityId));

export const useManageOrders = (communityId: string, lane: OrderLane) =>
  useQuery(manageOrdersQuery(communityId, lane));

export const useManageOrder = (communityId: string, orderId: string) =>
  useQuery(manageOrderQuery(communityId, orderId));

/**
 * `enabled` stands after the spread so that it overrides whatever the query itself brings. While
 * it is false nothing is fetched, but picks that are already cached are still returned.
 */
export const useManagePicks = (communityId: string, enabled = true) =>
  useQuery({ ...managePicksQuery(communityId), enabled });

export const useManageComparisons = (communityId: string) => useQuery(manageComparisonsQuery(communityId));

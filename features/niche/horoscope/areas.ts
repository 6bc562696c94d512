/*
 * Fixes the order in which areas are edited, listed and saved.
 */
import type { HoroscopeArea } from '@/contract/nichePosts';

export const AREAS: readonly HoroscopeArea[] = ['career', 'money', 'love', 'health'];

/*
 * A browser gets no Play client, so callers take their null path.
 */
import type { PlayClient } from './PlayClient';

export const loadIap = async (): Promise<PlayClient | null> => null;

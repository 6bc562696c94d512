/*
 * Answers the reels feed with an empty page and no cursor.
 */
import { on } from './frame/on';

on('GET /v1/reels/feed', () => ({ reels: [], nextCursor: null }));

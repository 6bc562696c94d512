import type { QueryKey } from '@tanstack/react-query';

/**
 * What I bought, booked, saved and was told. It outlasts the chats that I looked into since: without a network, nothing
 * else brings it back. What others link to leaves with their chats.
 */
export const isMine = ([root, part]: QueryKey) => (root === 'me' && part !== 'items') || root === 'courses';

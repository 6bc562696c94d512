import type { QueryKey } from '@tanstack/react-query';

/**
 * What I bought, booked, saved and was told. It outlasts the chats that I looked into since: without a network, nothing
 * else brings it back.
 */
export const isMine = ([root]: QueryKey) => root === 'me' || root === 'courses';

import { on } from './frame/on';
import { walletOf } from './wallet';

on('GET /v1/me/credits', ({ me }) => ({ balance: walletOf(me).credits }));
on('GET /v1/me/orders', () => ({ orders: [], nextBefore: null }));
on('GET /v1/me/orders/count', () => 0);
on('GET /v1/me/bookings', () => ({ bookings: [] }));
on('GET /v1/me/courses', () => ({ courses: [] }));
on('GET /v1/me/passes', () => ({ passes: [], googleWallet: false }));

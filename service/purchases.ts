import { on } from './frame/on';

on('GET /v1/me/bookings', () => ({ bookings: [] }));
on('GET /v1/me/courses', () => ({ courses: [] }));
on('GET /v1/me/passes', () => ({ passes: [], googleWallet: false }));

/*
 * Everyone gets the same fixed answer: no passes, and no Google Wallet.
 */
import { on } from './frame/on';

on('GET /v1/me/passes', () => ({ passes: [], googleWallet: false }));

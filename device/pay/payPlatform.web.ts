/** Google Play can never bill in a browser. */
export const PAY_PLATFORM: 'android' | 'web' = 'web';

/** Whose billing rules hold here. */
export const PAY_PLATFORM: 'android' | 'web' = 'android';

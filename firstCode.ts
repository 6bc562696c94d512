/** The phone has all its code at once. */
export {};

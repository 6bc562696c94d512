export const events = { hostEventOne: 'hosts this event', ask: (name: string) => `Ask ${name}` };

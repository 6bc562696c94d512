/** Pages stay still: what a browser offers buzzes far longer than a phone's own pulse. */
export const vibrate = async (_kind: 'tap' | 'press' | 'confirm') => undefined;

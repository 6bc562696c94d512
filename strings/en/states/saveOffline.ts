/**
 * Holds only while the form keeps its typed text after a failed save.
 */
export const saveOffline = 'Not saved: no connection. What you typed is still here.';

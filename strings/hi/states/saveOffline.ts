/**
 * Tells the user in Hindi that saving failed offline and that their text is kept.
 */
export const saveOffline = 'सेव नहीं हुआ: कनेक्शन नहीं है। आपका लिखा यहीं है।';

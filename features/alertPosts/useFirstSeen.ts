import { useState } from 'react';

/** The moment at which the caller was first drawn: its words about time stay still while somebody reads them. */
export const useFirstSeen = () => useState(Date.now)[0];

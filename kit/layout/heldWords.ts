import { useEffect } from 'react';
import { create } from 'zustand';

const useFields = create(() => ({ held: 0 }));
const count = (by: number) => useFields.setState(({ held }) => ({ held: held + by }));

/**
 * For a field whose words are kept as a draft: nobody is asked before they leave it, but once the field is gone, they
 * find its words no more.
 */
export const useHeldWords = (holds: boolean) =>
  useEffect(() => {
    if (!holds) return undefined;
    count(1);
    return () => count(-1);
  }, [holds]);

/** Whether such a field holds words. */
export const useHoldsDraft = () => useFields(({ held }) => held > 0);

import type { ReactNode } from 'react';

interface PushSlideProps {
  pushed: boolean;
  children: ReactNode;
}

/** The phone's own stack moves its screens. */
export const PushSlide = ({ children }: PushSlideProps) => children;

export interface CourseStudent {
  accountId: string;
  displayName: string | null;
  alias: string | null;
  avatarKey: string | null;
  /** Null for a buyer from outside the community. */
  membershipId: string | null;
  /** With which they have it, if the reader can refund that: the course closes for them. */
  orderId: string | null;
  /** What a refund of that order gives back; 0 where a code made it free. */
  refundablePaise: number;
  source: string;
  enrolledAt: string;
  lastActiveAt: string | null;
  completedLessons: number;
  /** Whole, and 100 only when every lesson is done. */
  progressPercent: number;
  rating: number | null;
  ratingNote: string | null;
  certificateCode: string | null;
}

export interface CourseStudentEndpoints {
  '/v1/communities/{communityId}/courses/{courseId}/students': {
    /** Newest first, without those who were refunded. */
    get: { answer: { students: CourseStudent[] } };
  };
}

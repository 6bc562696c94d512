export interface CourseStudent {
  accountId: string;
  displayName: string | null;
  alias: string | null;
  avatarKey: string | null;
  /** Null for a buyer from outside the community. */
  membershipId: string | null;
  /** Null when there is nothing that the reader could refund. */
  orderId: string | null;
  /** What a refund of that order gives back. */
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

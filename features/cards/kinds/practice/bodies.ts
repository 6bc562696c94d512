/*
 * Maps each kind of practice card to its body, wrapped by `hubPair`.
 */
import { hubPair } from '../../frame/hubBody';
import { AnswerReviewChannel } from './AnswerReviewCard';
import { CheckinChannel } from './CheckinCard';
import { TaskBody, VideoAnalysisChannel, VoiceTaskChannel } from './TaskCards';
import { DailyQuizChannel, MockTestChannel } from './TestCards';

/**
 * Two kinds share `TaskBody`, and the video card draws it too, so a change there shows in three
 * kinds.
 */
export const bodies = {
  answerReview: hubPair(AnswerReviewChannel),
  checkin: hubPair(CheckinChannel),
  dailyQuiz: hubPair(DailyQuizChannel),
  mockTest: hubPair(MockTestChannel),
  practiceTask: hubPair(TaskBody),
  projectTask: hubPair(TaskBody),
  videoAnalysis: hubPair(VideoAnalysisChannel),
  voiceTask: hubPair(VoiceTaskChannel),
};

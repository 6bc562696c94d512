import './challengePosts';
import './challenges';
import './challengeWrites';

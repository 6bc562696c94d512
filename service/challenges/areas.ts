import './challengePosts';
import './challenges';

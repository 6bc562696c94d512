import './autoReplies';
import './autoSend';
import './drafts';

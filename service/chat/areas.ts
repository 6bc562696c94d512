import './archivedChats';
import './catchUp';
import './channelPosts';
import './messageActions';
import './messages';
import './postTools';
import './sendMessage';

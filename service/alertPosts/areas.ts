import './alertPosts';

import './giveaways';

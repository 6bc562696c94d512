import { account } from './hi/account';
import { addPhone } from './hi/addPhone';
import { authCalm } from './hi/authCalm';
import { common } from './hi/common';
import { consent } from './hi/consent';
import { dayRing } from './hi/dayRing';
import { deletionScheduled } from './hi/deletionScheduled';
import { discover } from './hi/discover';
import { final1121Auth } from './hi/final1121Auth';
import { final1121ChatsMe } from './hi/final1121ChatsMe';
import { gateNL } from './hi/gateNL';
import { google } from './hi/google';
import { home } from './hi/home';
import { newLookLearn } from './hi/newLookLearn';
import { newLookManage } from './hi/newLookManage';
import { newLookMe } from './hi/newLookMe';
import { offline } from './hi/offline';
import { otp } from './hi/otp';
import { p17Groups } from './hi/p17Groups';
import { password } from './hi/password';
import { quickSignIn } from './hi/quickSignIn';
import { redirectNL } from './hi/redirectNL';
import { shareItem } from './hi/shareItem';
import { shell } from './hi/shell';
import { signIn } from './hi/signIn';
import { switcher } from './hi/switcher';
import { tabs } from './hi/tabs';
import { uiKit } from './hi/uiKit';

/** The Hindi texts of the opening screens: links, signing in, home and chats. A browser downloads them first. */
export const hiFirst = {
  account,
  addPhone,
  authCalm,
  common,
  consent,
  convChats: {},
  convHome: {},
  dayRing,
  deletionScheduled,
  discover,
  final1121Auth,
  final1121ChatsMe,
  final1121Home: {},
  gateNL,
  google,
  home,
  homeChats: {},
  newLookLearn,
  newLookManage,
  newLookMe,
  offline,
  otp,
  p17Groups,
  password,
  quickSignIn,
  redirectNL,
  shareItem,
  shell,
  signIn,
  switcher,
  tabs,
  today: {},
  uiKit,
  yourDay: {},
};

import '@/core/boot/builtIns';
import '@/core/boot/beforeScreens';
import '@/auth/links/webAddress';
import './firstCode';
import 'expo-router/entry';

import '@/core/boot/builtIns';
import '@/core/boot/beforeScreens';
import './firstCode';
import 'expo-router/entry';

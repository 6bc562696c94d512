import '@/core/boot/builtIns';
import '@/core/boot/beforeScreens';
import 'expo-router/entry';

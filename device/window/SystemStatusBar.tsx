export { StatusBar as SystemStatusBar } from 'expo-status-bar';

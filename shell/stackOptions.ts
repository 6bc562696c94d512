import type { NativeStackNavigationOptions } from 'expo-router';
import { createElement, useMemo } from 'react';
import { Platform, StyleSheet, type ViewStyle } from 'react-native';

import { StackHeader } from '@/kit/top/StackHeader';
import { font } from '@/kit/theme/font';
import type { Palette } from '@/kit/theme/palette';
import { fs } from '@/kit/theme/typeSizes';

/** The kit's header draws itself, so its paddings and height travel with the options. */
export type StackOptions = NativeStackNavigationOptions & {
  headerLeftContainerStyle: ViewStyle;
  headerRightContainerStyle: ViewStyle;
};

const BAR = 56;
const side: ViewStyle = { alignItems: 'center' };

/** A flat header has its own ground and a line below; any other lets the page show through. */
export const stackOptions = (colours: Palette, flat = false, top = 0): StackOptions => ({
  headerStyle: {
    backgroundColor: flat ? colours.bgGradient[0] : 'transparent',
    height: flat ? BAR : BAR + top,
    borderBottomWidth: flat ? StyleSheet.hairlineWidth : 0,
    ...(flat && { borderBottomColor: colours.rule }),
  } as ViewStyle,
  headerShadowVisible: !flat,
  headerTintColor: colours.ink,
  headerTitleStyle: { fontFamily: font.rn.bold, fontSize: fs.heading, color: colours.ink },
  headerBackButtonDisplayMode: 'minimal',
  // The stack calls this while it draws itself, so the header's hooks need a component of their own.
  header: (props) => createElement(StackHeader, props),
  headerRightContainerStyle: { ...side, paddingRight: 14, justifyContent: 'flex-end' },
  headerLeftContainerStyle: { ...side, paddingLeft: 14 },
  contentStyle: { backgroundColor: colours.bg },
  animation: 'ios_from_right',
  freezeOnBlur: true,
  gestureEnabled: true,
  fullScreenGestureEnabled: false,
  // A browser's stack would take the page beneath off the display, and its lists would forget their place.
  ...(Platform.OS === 'web' && { presentation: 'transparentModal' }),
});

/** The same object for as long as its inputs stay: a stack redraws every screen for new options. */
export const useStackOptions = (colours: Palette, flat = false, top = 0) =>
  useMemo(() => stackOptions(colours, flat, top), [colours, flat, top]);

import type { ComponentType } from 'react';
import { MobileLoginScreen } from '@/module/SignIn/MobileLoginScreen';
import { lazyScreen } from './lazyScreen';
import type { SignedOutRoute } from './routes';

export const signedOutScreens: Record<SignedOutRoute, ComponentType> = {
  // A new user waits for one file only; everybody else has it, but never runs it.
  Login: () => <MobileLoginScreen />,
  PasswordLogin: lazyScreen(() => import('@/module/SignIn/LoginScreen'), 'LoginScreen'),
  DeviceApplyScreen: lazyScreen(() => import('@/module/DeviceAuth/DeviceApplyScreen'), 'DeviceApplyScreen'),
  DeviceAuthWaitingScreen: lazyScreen(
    () => import('@/module/DeviceAuth/DeviceAuthWaitingScreen'),
    'DeviceAuthWaitingScreen',
  ),
};

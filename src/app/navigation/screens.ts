import { type ComponentType, createElement } from 'react';
import { ProductionOrderCreateScreen } from '@/module/Production/create/ProductionOrderCreateScreen';
import { ProductionOrderDetailScreen } from '@/module/Production/detail/ProductionOrderDetailScreen';
import { ProductionOrderListScreen } from '@/module/Production/list/ProductionOrderListScreen';
import { lazyScreen } from './lazyScreen';
import { MainTabs } from './MainTabs';
import type { Routes, SignedOutRoute, Tab } from './routes';
import { UnfinishedScreen } from './UnfinishedScreen';
import { unfinished } from './unfinished';

type Name = Exclude<keyof Routes, SignedOutRoute | Tab>;

const finished: Record<Exclude<Name, (typeof unfinished)[number]>, ComponentType> = {
  // The most used screens come in one file with this table, and with them most of what screens share.
  MainTabs: () => createElement(MainTabs),
  ProductionOrderList: () => createElement(ProductionOrderListScreen),
  ProductionOrderDetail: () => createElement(ProductionOrderDetailScreen),
  ProductionOrderCreate: () => createElement(ProductionOrderCreateScreen),

  // Any other screen's code is loaded when the screen is first opened.
  TodoDetail: lazyScreen(() => import('@/module/Home/TodoDetailScreen'), 'TodoDetailScreen'),
  InventoryAlertList: lazyScreen(
    () => import('@/module/Home/InventoryAlertListScreen'),
    'InventoryAlertListScreen',
  ),
  QuickActionsCustomize: lazyScreen(
    () => import('@/module/Home/QuickActionsCustomizeScreen'),
    'QuickActionsCustomizeScreen',
  ),
  PeopleHub: lazyScreen(() => import('@/module/People/PeopleHubScreen'), 'PeopleHubScreen'),
  TrustedDeviceScreen: lazyScreen(
    () => import('@/module/DeviceAuth/TrustedDeviceScreen'),
    'TrustedDeviceScreen',
  ),
  ScheduleList: lazyScreen(() => import('@/module/Schedule/ScheduleListScreen'), 'ScheduleListScreen'),
  ScheduleDetail: lazyScreen(() => import('@/module/Schedule/ScheduleDetailScreen'), 'ScheduleDetailScreen'),
  PendingScheduleList: lazyScreen(
    () => import('@/module/Schedule/PendingScheduleListScreen'),
    'PendingScheduleListScreen',
  ),
  ScheduleCreate: lazyScreen(() => import('@/module/Schedule/ScheduleCreateScreen'), 'ScheduleCreateScreen'),
  Settings: lazyScreen(() => import('@/module/Mine/SettingScreen'), 'SettingScreen'),
  Language: lazyScreen(() => import('@/module/Mine/LanguageScreen'), 'LanguageScreen'),
  Theme: lazyScreen(() => import('@/module/Mine/ThemeScreen'), 'ThemeScreen'),
  About: lazyScreen(() => import('@/module/Mine/AboutScreen'), 'AboutScreen'),
  WebView: lazyScreen(() => import('@/module/Mine/WebViewScreen'), 'WebViewScreen'),
  ImageUploadDemo: lazyScreen(() => import('@/module/Mine/ImageUploadDemoScreen'), 'ImageUploadDemoScreen'),
  StyleList: lazyScreen(() => import('@/module/Style/StyleListScreen'), 'StyleListScreen'),
};

const notices = Object.fromEntries(unfinished.map(name => [name, UnfinishedScreen]));

/** What a signed-in user can open. */
export const screens = { ...finished, ...notices } as Record<Name, ComponentType>;

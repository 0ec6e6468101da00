import { type ComponentType, createElement } from 'react';
import { deviceAuthScreens } from '@/module/DeviceAuth/screens';
import { homeScreens } from '@/module/Home/screens';
import { inventoryScreens } from '@/module/Inventory/screens';
import { materialScreens } from '@/module/Material/screens';
import { materialRequisitionScreens } from '@/module/MaterialRequisition/screens';
import { mineScreens } from '@/module/Mine/screens';
import { outsourceScreens } from '@/module/Outsource/screens';
import { partnerScreens } from '@/module/Partner/screens';
import { peopleScreens } from '@/module/People/screens';
import { productionScreens } from '@/module/Production/screens';
import { productionInboundScreens } from '@/module/ProductionInbound/screens';
import { purchaseScreens } from '@/module/Purchase/screens';
import { scheduleScreens } from '@/module/Schedule/screens';
import { shopFloorScreens } from '@/module/ShopFloor/screens';
import { statisticsScreens } from '@/module/Statistics/screens';
import { stocktakingScreens } from '@/module/Stocktaking/screens';
import { styleScreens } from '@/module/Style/screens';
import { MainTabs } from './MainTabs';
import type { Routes, SignedOutRoute, Tab } from './routes';

/** What a signed-in user can open; each feature names its own screens. */
export const screens: Record<Exclude<keyof Routes, SignedOutRoute | Tab>, ComponentType> = {
  MainTabs: () => createElement(MainTabs),
  ...deviceAuthScreens,
  ...homeScreens,
  ...inventoryScreens,
  ...materialScreens,
  ...materialRequisitionScreens,
  ...mineScreens,
  ...outsourceScreens,
  ...partnerScreens,
  ...peopleScreens,
  ...productionScreens,
  ...productionInboundScreens,
  ...purchaseScreens,
  ...scheduleScreens,
  ...shopFloorScreens,
  ...statisticsScreens,
  ...stocktakingScreens,
  ...styleScreens,
};

import type { DeviceAuthRoutes } from '@/module/DeviceAuth/routes';
import type { HomeRoutes } from '@/module/Home/routes';
import type { InventoryRoutes } from '@/module/Inventory/routes';
import type { MaterialRoutes } from '@/module/Material/routes';
import type { MaterialRequisitionRoutes } from '@/module/MaterialRequisition/routes';
import type { MineRoutes } from '@/module/Mine/routes';
import type { OutsourceRoutes } from '@/module/Outsource/routes';
import type { PartnerRoutes } from '@/module/Partner/routes';
import type { PeopleRoutes } from '@/module/People/routes';
import type { ProductionRoutes } from '@/module/Production/routes';
import type { ProductionInboundRoutes } from '@/module/ProductionInbound/routes';
import type { PurchaseRoutes } from '@/module/Purchase/routes';
import type { ScheduleRoutes } from '@/module/Schedule/routes';
import type { ShopFloorRoutes } from '@/module/ShopFloor/routes';
import type { SignInRoutes } from '@/module/SignIn/routes';
import type { StatisticsRoutes } from '@/module/Statistics/routes';
import type { StocktakingRoutes } from '@/module/Stocktaking/routes';
import type { StyleRoutes } from '@/module/Style/routes';
import type { WorkbenchRoutes } from '@/module/Workbench/routes';

/** The five bottom tabs, in their order. */
export const tabs = ['Home', 'ProductionHome', 'Workbench', 'Statistics', 'Mine'] as const;
export type Tab = (typeof tabs)[number];

export type SignedOutRoute = 'Login' | 'PasswordLogin' | 'DeviceApplyScreen' | 'DeviceAuthWaitingScreen';

/** Every screen by name, with the parameters it takes. */
export type Routes = { MainTabs: { screen?: Tab } | undefined } & DeviceAuthRoutes &
  HomeRoutes &
  InventoryRoutes &
  MaterialRoutes &
  MaterialRequisitionRoutes &
  MineRoutes &
  OutsourceRoutes &
  PartnerRoutes &
  PeopleRoutes &
  ProductionRoutes &
  ProductionInboundRoutes &
  PurchaseRoutes &
  ScheduleRoutes &
  ShopFloorRoutes &
  SignInRoutes &
  StatisticsRoutes &
  StocktakingRoutes &
  StyleRoutes &
  WorkbenchRoutes;

import { createElement } from 'react';
import { ProductionOrderCreateScreen } from './create/ProductionOrderCreateScreen';
import { ProductionOrderDetailScreen } from './detail/ProductionOrderDetailScreen';
import { ProductionOrderListScreen } from './list/ProductionOrderListScreen';

/** The most used screens come in one file with the route table, and with them most of what screens share. */
export const productionScreens = {
  ProductionOrderList: () => createElement(ProductionOrderListScreen),
  ProductionOrderDetail: () => createElement(ProductionOrderDetailScreen),
  ProductionOrderCreate: () => createElement(ProductionOrderCreateScreen),
};

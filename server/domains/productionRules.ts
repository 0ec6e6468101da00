import { type Ctx, type New, refuse } from '../core/domain.ts';
import type { ProductionOrder } from './production.ts';
import type { Style } from './styles.ts';

type Fields = Omit<New<ProductionOrder>, 'orderCode' | 'bomLines' | 'snapshotItems' | 'fabricPreprocessList'>;

/** A new order works by the materials and steps that its style has at this moment. */
export function addOrder(c: Ctx, order: Fields) {
  const { bom, route, preprocess } = c.db.get<Style>('style', order.styleId);
  return c.db.add<ProductionOrder>('productionOrder', {
    ...order,
    orderCode: c.db.nextCode('SC'),
    bomLines: bom?.items ?? [],
    snapshotItems: route ?? [],
    fabricPreprocessList: preprocess ?? [],
  });
}

/** The order, unless it has ended. `forbidden` ends the sentence of the refusal. */
export function openOrder(c: Ctx, id: number, forbidden = '') {
  const order = c.db.get<ProductionOrder>('productionOrder', id);
  if (order.ended) refuse(-6, `${order.ended === 'COMPLETED' ? '生产单已完成' : '生产单已作废'}${forbidden}`);
  return order;
}

/** The steps that an order goes through. Some orders have kept none; they go by their style's. */
export const stepsOf = (c: Ctx, { snapshotItems, styleId }: ProductionOrder) =>
  snapshotItems?.length ? snapshotItems : (c.db.find<Style>('style', styleId)?.route ?? []);

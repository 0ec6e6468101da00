/*
 * Serves cutting orders as a list and singly, both in the form that show gives them. Numbers of
 * packages, colours and pieces aren't stored with the order but counted from its tickets at each
 * request, so they follow whatever happens to the tickets.
 */
import { type Ctx, domain, type Row, total } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { eq, from, like, list, one, until } from '../core/routes.ts';
import { seedCutting } from './cuttingOrders.seed.ts';
import { imageUrl } from './documents.ts';
import type { ProductionOrder } from './production.ts';
import { type Ticket, ticketStatus } from './tickets.ts';

export interface CuttingOrder extends Row {
  cuttingCode: string;
  status: 'DRAFT' | 'IN_PROGRESS' | 'COMPLETED' | 'CANCELLED';
  productionOrderId: number;
  serialNum: number;
  cutDate: string;
  /** Of the cut, joined by ",". */
  pictureIds?: string;
}

const STATUS_NAMES = { DRAFT: '草稿', IN_PROGRESS: '进行中', COMPLETED: '已完成', CANCELLED: '已取消' };

/** Servers differ in whether they send figures as numbers or as text. */
const asSent = ({ id }: Row, value: number, isNumber = id % 2 === 1) => (isNumber ? value : String(value));

/**
 * The picture ids are split off and replaced by URLs; an order without pictures gets undefined
 * there.
 */
function show({ pictureIds, ...cutting }: CuttingOrder, c: Ctx) {
  const order = c.db.get<ProductionOrder>('productionOrder', cutting.productionOrderId);
  // Scrapped tickets are dropped first, so they count neither in the packages nor in the colours
  // or pieces.
  const tickets = c.db
    .where<Ticket>('ticket', 'cuttingOrderId', cutting.id)
    .filter(({ scrapped }) => !scrapped);
  const colors = new Set(tickets.map(({ colorId }) => named(c, { colorId }).colorName));
  // Any status but PENDING counts as received: of 10 tickets with 4 pending, 6 are received and 4
  // are not.
  const receivedPackageNum = tickets.filter(ticket => ticketStatus(c, ticket) !== 'PENDING').length;
  // The form depends on the id. With serial number 2 and 90 pieces, id 4 sends "2" and 90 and adds
  // a statusName, while id 5 sends 2 and "90" without the name. Readers must cope with both. The
  // styleId is taken from the production order, as the cutting order has none.
  return {
    ...named(c, { ...cutting, styleId: order.styleId }),
    orderCode: order.orderCode,
    serialNum: asSent(cutting, cutting.serialNum),
    ...(cutting.id % 2 === 0 && { statusName: STATUS_NAMES[cutting.status] }),
    attachmentImageUrls: pictureIds
      ?.split(',')
      .map(id => imageUrl(c, id))
      .join(','),
    colorNames: [...colors].join('、'),
    packageNum: tickets.length,
    receivedPackageNum,
    unreceivedPackageNum: tickets.length - receivedPackageNum,
    actualQty: asSent(cutting, total(tickets.map(({ items }) => items.length)), cutting.id % 2 === 0),
  };
}

export default domain({
  tables: { cuttingOrder: '裁床单' },
  seed: seedCutting,
  routes: {
    'POST api/v1/cutting-orders/list': list(
      'cuttingOrder',
      {
        styleKeyword: like('styleCode', 'serialNum'),
        orderCode: like('orderCode'),
        cuttingCodeLike: like('cuttingCode'),
        status: eq('status'),
        cutDateStart: from('cutDate'),
        cutDateEnd: until('cutDate'),
      },
      show,
    ),
    'GET api/v1/cutting-orders/:id': one('cuttingOrder', show),
  },
});

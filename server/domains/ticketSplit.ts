/*
 * Splits a ticket in two: some pieces move to a new ticket that points back to the old one, and
 * the old ticket keeps the rest. The route checks the ticket's state and settles which pieces go
 * before it calls split, which checks nothing itself. The seed calls split directly to have some
 * divided tickets from the start.
 */
import { now } from '../core/days.ts';
import { type Ctx, domain, refuse } from '../core/domain.ts';
import { versioned } from '../core/routes.ts';
import { sends } from '../core/sends.ts';
import { type Ticket, ticketStatus } from './tickets.ts';

/** Moves pieces to a ticket of their own. Work that was handed out with them goes on as it is. */
function split(c: Ctx, ticket: Ticket, pieceIds: number[], createdDate = now(c)) {
  // The new ticket takes over order, colour, size and the rest, but not the old row's identity and
  // version. As the copy is made before isDissolved is set below, a ticket split off through the
  // route can be split again.
  const { id: parentId, ver, ...fields } = ticket;
  const isMoved = (item: Ticket['items'][0]) => pieceIds.includes(item.id);
  c.db.add<Ticket>('ticket', {
    ...fields,
    ticketCode: c.db.nextCode('FP'),
    parentId,
    createdByName: c.user.name,
    createdDate,
    items: ticket.items.filter(isMoved),
  });
  c.db.change(ticket, { isDissolved: 1, items: ticket.items.filter(item => !isMoved(item)) });
}

export default domain({
  tables: {},
  seed: c => {
    for (const ticket of c.db.all<Ticket>('ticket').filter((_, i) => i % 100 === 42)) {
      const lastTwo = ticket.items.slice(-2).map(({ id }) => id);
      // Passing the ticket's own date keeps the split from being stamped with the current time.
      split(c, ticket, lastTwo, ticket.createdDate);
    }
  },
  routes: {
    'POST api/v1/fei-tickets/:id/split': sends({ splitQty: '拆出数量' }, 'itemIds', c => {
      const ticket = versioned(c, c.db.get<Ticket>('ticket', c.params.id));
      const status = ticketStatus(c, ticket);
      if (ticket.isDissolved) refuse(-6, '菲票已拆包，不能再次拆分');
      if (status === 'COMPLETED') refuse(-6, '已完成的菲票不能拆包');
      if (status === 'SCRAPPED') refuse(-6, '当前状态不能拆包');
      const { splitQty, itemIds } = c.body;
      // Without itemIds the last pieces go: splitQty 3 on a ticket of 10 takes the final three.
      const wanted = itemIds?.map(Number) ?? ticket.items.slice(-splitQty).map(({ id }) => id);
      // Going through the ticket's own pieces drops foreign and repeated ids, so itemIds 5, 5, 6
      // with splitQty 3 leave two ids and are refused below.
      const pieceIds = ticket.items.map(({ id }) => id).filter(id => wanted.includes(id));
      // At least one piece has to stay behind. This also catches splitQty 0, for which slice(-0)
      // above would have taken every piece.
      const isPart = splitQty > 0 && splitQty < ticket.items.length;
      if (!isPart || pieceIds.length !== splitQty) refuse(1, '拆出数量不正确');
      split(c, ticket, pieceIds);
    }),
  },
});

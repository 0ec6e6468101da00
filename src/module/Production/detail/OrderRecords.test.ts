import type { MaterialRequisitionApi } from '@/api/MaterialRequisitionApi';
import type { ProductionInboundApi } from '@/api/ProductionInboundApi';
import type { WorkOrderApi } from '@/api/WorkOrderApi';
import { OrderRecords } from './OrderRecords';

test('what was issued is listed latest first, and stays when one kind of material cannot be read again', async () => {
  const days = { FABRIC: '2027-03-05', ACCESSORY: '2027-03-06' };
  let failing: string | undefined;
  const requisitions = {
    queryByOrder: async (_: number, type: keyof typeof days) => {
      if (type === failing) throw new Error();
      return { rows: [{ requisitionDate: days[type] }] };
    },
  } as unknown as MaterialRequisitionApi;
  const { pick } = new OrderRecords({} as WorkOrderApi, requisitions, {} as ProductionInboundApi);
  for (failing of [undefined, 'FABRIC', 'ACCESSORY']) {
    await pick.refresh();
    expect(pick.value?.map(({ materialType }) => materialType)).toEqual(['ACCESSORY', 'FABRIC']);
  }
});

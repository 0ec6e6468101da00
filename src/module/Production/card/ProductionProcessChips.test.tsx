import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ProductionOrder } from '@/api/ProductionOrder';
import { ProductionProcessChips } from './ProductionProcessChips';

test('the days of a process open its outsourcing, unless the server does not know the process', async () => {
  const metric = { taskCount: 10, inProgressQty: 0, firstSentDate: '2001-02-03' };
  const order = {
    snapshotItems: [{ processId: 12, processName: '绣花' }, { processName: '水洗' }],
    processMetrics: { '12-1-绣花': metric, '-2-水洗': { ...metric, firstSentDate: '2001-02-04' } },
  } as unknown as ProductionOrder;
  const opened = jest.fn();
  await render(<ProductionProcessChips item={order} onChipPress={() => {}} onTimeBadgePress={opened} />);
  await fireEvent.press(screen.getByText('发:01-02-03'));
  await fireEvent.press(screen.getByText(/发:01-02-04/));
  expect(opened.mock.calls).toEqual([[expect.objectContaining({ processId: 12 }), 'send']]);
});

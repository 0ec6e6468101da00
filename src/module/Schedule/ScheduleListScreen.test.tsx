import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { fakeServer } from '@/services/fakeServer';
import { ScheduleListScreen } from './ScheduleListScreen';

test('opens on the tab asked for, with a single request', async () => {
  const schedule = { id: 5, scheduleCode: 'PC0005', styleId: 1, status: 'PENDING_PRODUCTION_AGAIN' };
  const sent = fakeServer({ code: 0, data: { rows: [], count: 0 } }, { code: 0, data: { rows: [schedule] } });
  const initialParams = { initialStatus: 'CONVERTED' };
  const Navigation = createStaticNavigation(
    createNativeStackNavigator({ screens: { ScheduleList: { screen: ScheduleListScreen, initialParams } } }),
  );
  await render(<Navigation />);
  await screen.findByText('暂无排产单');
  await fireEvent.press(screen.getByRole('tab', { name: '全部' }));
  await screen.findByText('待生产(回退)');
  expect(sent.map(({ body }) => body)).toEqual([{ status: 'CONVERTED' }, {}]);
});

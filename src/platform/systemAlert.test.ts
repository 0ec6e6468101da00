import { Alert, AppState, Platform } from 'react-native';
import { closeAlerts, systemAlert } from './systemAlert';

const show = jest.spyOn(Alert, 'alert').mockImplementation();
const [[, changed]] = jest.mocked(AppState.addEventListener).mock.calls;

function move(state: 'active' | 'background') {
  AppState.currentState = state;
  changed(state);
}

test('an alert waits until the app is in front, and goes with the user it was meant for', () => {
  move('background');
  systemAlert('会话已失效', '请重新登录');
  expect(show).not.toHaveBeenCalled();
  move('active');
  move('active');
  expect(show.mock.calls).toEqual([['会话已失效', '请重新登录']]);

  const onDismiss = jest.fn();
  move('background');
  systemAlert('保存失败', '', [], { onDismiss });
  closeAlerts();
  move('active');
  expect([show.mock.calls.length, onDismiss.mock.calls.length]).toEqual([1, 1]);
});

test('Android shows a long refusal where it is not cut', () => {
  show.mockClear();
  const refusal = '库存不足：'.repeat(100);
  systemAlert(refusal);
  jest.replaceProperty(Platform, 'OS', 'android');
  systemAlert(refusal);
  systemAlert(refusal, '内容可能已经保存');
  systemAlert('保存失败', refusal);
  expect(show.mock.calls).toEqual([
    [refusal],
    ['', refusal],
    ['', `${refusal}\n\n内容可能已经保存`],
    ['保存失败', refusal],
  ]);
});

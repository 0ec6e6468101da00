/*
 * Opens the overlays of the kit from buttons: sheets, dialogs, questions for one value, action
 * sheets, alerts and toasts. Nearly all are opened by a function call from a press handler and
 * need no state here; the owned sheet is the exception and follows `isOpen`. `Sheet` is the sample
 * content that can open another copy above itself, which shows how layers stack. Results come back
 * through callbacks, mostly as a toast, so that the chosen value can be checked by eye.
 */
import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { askForValue } from '@/components/form/askForValue';
import { FieldRow } from '@/components/form/FieldRow';
import { Toast } from '@/components/message/Toast';
import { BottomSheetModal } from '@/components/overlay/BottomSheetModal';
import { ConfirmSheet } from '@/components/overlay/ConfirmSheet';
import { Dialog, showDialog } from '@/components/overlay/Dialog';
import { Modal, useLayer } from '@/components/overlay/Modal';
import { Sheet as FormSheet, showSheet } from '@/components/overlay/Sheet';
import { SlideModal } from '@/components/overlay/SlideModal';
import { showActionSheetWithOptions } from '@/components/overlay/showActionSheetWithOptions';
import { parseNumber } from '@/components/values/number';
import { alert } from '@/platform/alert';
import { Shelf, State } from './Shelf';

/**
 * Takes `hide` from the layer it is rendered in, so it has to be shown inside one. Each copy
 * opened above adds a plus sign to the name, Sheet, then Sheet+, then Sheet++, which keeps the
 * button labels and the note's `aria-label` different between stacked layers.
 */
function Sheet({ name }: { name: string }) {
  const { hide } = useLayer();
  return (
    <View style={styles.sheet}>
      <Text>{name}</Text>
      <TextInput aria-label={`${name} note`} style={styles.input} />
      <Button label={`Open above ${name}`} onPress={() => show(`${name}+`)} kind="secondary" />
      <Button label={`Close ${name}`} onPress={hide} />
    </View>
  );
}

/**
 * `Sheet` refers to this constant before its definition. That works because the reference is read
 * on a press, after the module has been evaluated.
 */
const show = (name: string) => SlideModal.show(<Sheet name={name} />, { slideModalType: 'bottom' });
/** A server that accepts only the second time. */
function refuseFirst() {
  // The counter belongs to one call of `refuseFirst`. As the Reason button calls it on each press,
  // every newly opened question starts with a refusal again.
  let tries = 0;
  return async () => {
    // Half a second of waiting leaves time to see how the question looks while its answer is being
    // sent.
    await new Promise(answer => setTimeout(answer, 500));
    // The postfix increment tests the old value: the first try sees 0 and throws, the second sees
    // 1 and resolves. The count goes up even when the try fails, otherwise no later try could
    // succeed.
    if (!tries++) throw new Error('单据已关闭 Closed');
  };
}

/**
 * Order matters: the action sheet marks index 2, the finishing step, as destructive, and its
 * callback looks the chosen name up here by index.
 */
const stages = ['裁剪 Cutting', '车缝 Sewing', '后整 Finishing'];

/**
 * `Modal.hide` and `Toast.dismiss` are handed over as bare references, so they run without their
 * object as `this`. The sample forms send nothing; their footer or confirm button just closes the
 * layer.
 */
export function OverlayPieces() {
  // Used by the owned sheet alone. `onClose` must set it back to false, or the sheet would stay
  // open in the owner's state after asking to be closed.
  const [isOpen, setOpen] = useState(false);
  return (
    <Shelf>
      <State name="Sheets">
        <Button label="Bottom sheet" onPress={() => show('Sheet')} />
        <Button
          label="Must be answered"
          onPress={() => Modal.show(<Sheet name="Question" />, { animation: true, mustBeAnswered: true })}
        />
        <Button
          label="Form sheet"
          onPress={() =>
            showSheet(
              <FormSheet title="新建 New" footer={<Button label="保存 Save" onPress={Modal.hide} />}>
                <FieldRow label="工序 Process" value="预缩" />
              </FormSheet>,
            )
          }
        />
        <Button
          label="Dialog"
          onPress={() =>
            showDialog(
              <Dialog
                title="退回 Return"
                message="退回多少？ How much goes back?"
                footer={
                  <ActionBar>
                    <Button label="确定 Confirm" onPress={Modal.hide} />
                  </ActionBar>
                }
              >
                <FieldRow label="数量 Quantity" value="12" isLast />
              </Dialog>,
            )
          }
        />
        <Button
          label="Sheet to confirm"
          onPress={() =>
            showSheet(
              <ConfirmSheet title="选择类别 Category" onConfirm={Modal.hide}>
                <FieldRow label="类别 Category" value="衬衫" isLast />
              </ConfirmSheet>,
            )
          }
        />
        <Button label="Owned sheet" onPress={() => setOpen(true)} />
        <BottomSheetModal open={isOpen} onClose={() => setOpen(false)}>
          <View style={styles.sheet}>
            <Text>Its owner closes it</Text>
            <Button label="Close owned sheet" onPress={() => setOpen(false)} />
          </View>
        </BottomSheetModal>
      </State>
      <State name="Question for one value">
        <Button
          label="Reason"
          onPress={() =>
            askForValue({
              title: '作废 Void',
              label: '原因 Reason',
              kind: 'lines',
              isDangerous: true,
              required: '请输入作废原因 Enter a reason',
              send: refuseFirst(),
              success: '已作废 Voided',
            })
          }
        />
        <Button
          label="Price"
          onPress={() =>
            askForValue({
              title: '单价 Price',
              label: '单价 Price',
              kind: 'number',
              initial: '12.5',
              // Returns a message to refuse the price and undefined to accept it. A text that
              // yields no number falls back to -1 and is refused like a negative one, while 0 and
              // the initial 12.5 pass. With a fallback of 0 such a text would be accepted.
              check: price => ((parseNumber(price) ?? -1) < 0 ? '单价必须 ≥ 0' : undefined),
              // `take` receives the price as the same kind of value `check` parses, not as the
              // parsed number.
              take: price => Toast.show(`Price ${price}`),
            })
          }
        />
      </State>
      <State name="Action sheet">
        <Button
          label="Few choices"
          onPress={() =>
            showActionSheetWithOptions(
              { title: '选择工序 Choose a process', options: stages, destructiveButtonIndex: 2 },
              index => Toast.show(`Chosen: ${stages[index]}`),
            )
          }
        />
        <Button
          label="Many choices"
          onPress={() =>
            showActionSheetWithOptions(
              { options: Array.from({ length: 30 }, (_, n) => `2027-03-${n + 1}.log`) },
              index => Toast.show(`Chosen: ${index}`),
            )
          }
        />
      </State>
      <State name="Alert">
        <Button
          label="Question"
          onPress={() =>
            alert('作废订单？ Void the order?', '此操作无法撤销\nThis cannot be undone', [
              { text: '取消 Cancel', style: 'cancel' },
              { text: '作废 Void', style: 'destructive', onPress: () => Toast.show('Voided') },
            ])
          }
        />
        <Button
          label="News"
          onPress={() =>
            alert('已导出 Exported', undefined, undefined, {
              cancelable: true,
              // This alert is given no buttons, so dismissing it is the event to watch; the toast
              // makes it visible.
              onDismiss: () => Toast.show('Dismissed'),
            })
          }
        />
      </State>
      <State name="Toast">
        <Button label="Success" onPress={() => Toast.success('已保存 Saved')} />
        <Button
          label="Failure"
          onPress={() => Toast.fail('网络连接失败，请检查网络后重试 No connection, check it and try again')}
        />
        <Button label="Information" onPress={() => Toast.info('最多 8 个')} />
        <Button label="Text" onPress={() => Toast.show('当前没有日志信息')} />
        <Button
          label="Busy for two seconds"
          onPress={() => {
            // Nothing real is being loaded. The timer set in the next statement ends the display
            // after two seconds, and it is not cancelled if the page goes away first.
            Toast.loading('加载中…');
            setTimeout(Toast.dismiss, 2000);
          }}
        />
      </State>
    </Shelf>
  );
}

/**
 * The sheet brings its own white background, padding and rounding, as the sample content has no
 * card around it.
 */
const styles = StyleSheet.create({
  sheet: { minWidth: 320, gap: 12, padding: 24, borderRadius: 16, backgroundColor: 'white' },
  input: { minHeight: 44, borderWidth: 1, borderColor: '#ccc', borderRadius: 8, paddingHorizontal: 12 },
});

import { observable } from 'mobx';
import { t } from '@/app/i18n/i18n';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import type { DateRange } from '@/components/date/shortcuts';
import { DayRow } from '@/components/form/DayRow';
import { Dialog, showDialog } from '@/components/overlay/Dialog';

/** Asks for the first and the last day of a range. */
export function askForDays(range: DateRange, take: (range: DateRange) => void) {
  const form = observable({ draft: { ...range } });
  const apply = () => {
    dialog.hide();
    take({ ...form.draft });
  };
  const dialog = showDialog(
    <Dialog
      title="自定义日期"
      footer={
        <ActionBar>
          <Button kind="secondary" label={t('common.cancel')} onPress={() => dialog.hide()} />
          <Button label="应用" onPress={apply} />
        </ActionBar>
      }
    >
      <DayRow form={form} field="start" label="起始" placeholder="YYYY-MM-DD" pickerTitle="选择起始日期" />
      <DayRow
        form={form}
        field="end"
        label="结束"
        placeholder="YYYY-MM-DD"
        pickerTitle="选择结束日期"
        isLast
      />
    </Dialog>,
  );
}

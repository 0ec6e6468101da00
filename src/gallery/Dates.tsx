import { useState } from 'react';
import { Button } from '@/components/basic/Button';
import { LabelValue } from '@/components/basic/LabelValue';
import { today } from '@/components/date/day';
import { formatDateOnly, formatDateTime, getDeliveryCountdownText } from '@/components/date/format';
import { showDatePickerModal } from '@/components/date/showDatePickerModal';
import { Shelf, State } from './Shelf';

export function DatePieces() {
  const [day, setDay] = useState('2024-02-29');
  const pick = (title?: string) =>
    showDatePickerModal({ initialValue: day, title, onConfirm: setDay, onCancel: () => setDay('cancelled') });
  return (
    <Shelf>
      <State name="Date picker">
        <LabelValue label="Picked" value={day} />
        <Button label="Pick a day" onPress={() => pick()} />
        <Button
          label="Pick with a long title"
          onPress={() => pick('选择计划交货日期 Planned delivery date')}
        />
        <Button
          label="Pick two days"
          onPress={() =>
            showDatePickerModal({
              title: '起始日期 From',
              onConfirm: from =>
                showDatePickerModal({ title: '结束日期 To', onConfirm: to => setDay(`${from} ~ ${to}`) }),
            })
          }
        />
      </State>
      <State name="Formats">
        <LabelValue label="Date and time" value={formatDateTime('2024-03-05 14:07:09')} />
        <LabelValue label="No date" value={formatDateOnly('')} />
        {[-1, 0, 3].map(days => (
          <LabelValue
            key={days}
            label={`Due in ${days} days`}
            value={getDeliveryCountdownText(today(days))}
          />
        ))}
      </State>
    </Shelf>
  );
}

import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Card } from '@/components/basic/Card';
import { ChoiceRow } from '@/components/form/ChoiceRow';
import { DayRow } from '@/components/form/DayRow';
import { FieldRow } from '@/components/form/FieldRow';
import { NumberRow } from '@/components/form/NumberRow';
import { ReadOnly } from '@/components/form/ReadOnly';
import { RemarkRow } from '@/components/form/RemarkRow';
import { SwitchRow } from '@/components/form/SwitchRow';
import { TextRow } from '@/components/form/TextRow';
import { Toast } from '@/components/message/Toast';
import { Shelf } from './Shelf';

const materials = [
  { label: '面料 Fabric', value: 1 },
  { label: '辅料 Accessory', value: 2 },
];

class SampleForm {
  draft = {
    name: '全棉府绸',
    width: '',
    arrival: '',
    birthday: '1968-04-12 00:00:00',
    remark: '',
    customer: '',
    isUrgent: false,
    material: 1,
  };

  constructor() {
    makeAutoObservable(this);
  }

  get errors(): { [Field in keyof SampleForm['draft']]?: string } {
    return { width: this.draft.width ? undefined : '请输入门幅 Please enter the width' };
  }
}

export const FormPieces = observer(() => {
  const [form] = useState(() => new SampleForm());
  const [isReadOnly, setReadOnly] = useState(false);
  const { draft } = form;
  const thisYear = new Date().getFullYear();
  const choose = () => {
    draft.customer = '晨光外贸';
    Toast.show('Picker opened');
  };
  return (
    <Shelf>
      <Card>
        <SwitchRow label="只读 Read only" value={isReadOnly} onChange={setReadOnly} isLast />
      </Card>
      <ReadOnly isOn={isReadOnly}>
        <Card title="基本信息 Basics">
          <TextRow form={form} field="name" label="名称 Name" required maxLength={6} />
          <NumberRow form={form} field="width" label="门幅 Width in centimetres" placeholder="请输入" />
          <DayRow form={form} field="arrival" label="到货 Arrival" placeholder="请选择" isOptional />
          <DayRow
            form={form}
            field="birthday"
            label="生日 Birthday"
            minYear={thisYear - 100}
            maxYear={thisYear}
            required
          />
          <FieldRow
            label="客户 Customer"
            onPress={choose}
            onClear={draft.customer ? () => (draft.customer = '') : undefined}
            value={draft.customer}
            placeholder="请选择"
          />
          <FieldRow
            label="工厂 Factory"
            onPress={choose}
            value="东莞市长安镇锦绣前程服装加工有限公司第二分厂"
          />
          <FieldRow label="图纸 Drawing" value={`https://files.example.com/${'0123456789'.repeat(6)}.pdf`} />
          <ChoiceRow form={form} field="material" label="物料类型 Material" options={materials} required />
          <SwitchRow form={form} field="isUrgent" label="加急 Urgent" texts={{ on: '是', off: '否' }} />
          <RemarkRow form={form} label="备注 Remark" placeholder="选填" maxLength={200} />
        </Card>
      </ReadOnly>
    </Shelf>
  );
});

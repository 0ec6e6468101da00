import { makeAutoObservable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Card } from '@/components/basic/Card';
import { FoldingCard } from '@/components/form/FoldingCard';
import { FormPage } from '@/components/form/FormPage';
import { FormSection } from '@/components/form/FormSection';
import { NumberRow } from '@/components/form/NumberRow';
import { TextRow } from '@/components/form/TextRow';

const tabs = [
  { key: 'basics', label: '基本信息 Basics' },
  { key: 'specs', label: '规格参数 Specifications' },
  { key: 'colors', label: '色号管理 Colors' },
];

const shrinkages = [
  '缩水率 Shrinkage',
  '横缩 Across',
  '直缩 Lengthwise',
  '空差 Loss',
  '纸筒 Tube',
  '克重 Weight',
];

class FabricForm {
  draft = { code: '', name: '全棉府绸', width: '', tube: '' };
  errors: { code?: string; width?: string; tube?: string } = {};

  constructor() {
    makeAutoObservable(this);
  }

  check() {
    const wrong = (field: 'code' | 'width' | 'tube') =>
      this.draft[field] ? undefined : '请输入 Please enter';
    this.errors = { code: wrong('code'), width: wrong('width'), tube: wrong('tube') };
  }
}

/** Its "Save" finds the rows that are still empty. */
export const LongFormPieces = observer(() => {
  const [form] = useState(() => new FabricForm());
  return (
    <FormPage
      title="编辑面料 Edit"
      leftItemHidden
      tabs={tabs}
      errors={form.errors}
      rightItem="保存 Save"
      onRightItemClick={() => runInAction(() => form.check())}
    >
      <FormSection name="basics">
        <Card title="基本信息 Basics">
          <TextRow form={form} field="code" label="编码 Code" required />
          <TextRow form={form} field="name" label="名称 Name" />
          {shrinkages.map(label => (
            <TextRow key={label} form={form} field="name" label={`${label} 1`} />
          ))}
        </Card>
      </FormSection>
      <FormSection name="specs">
        <Card title="规格参数 Specifications">
          <NumberRow form={form} field="width" label="门幅 Width" required />
          {shrinkages.map(label => (
            <TextRow key={label} form={form} field="name" label={`${label} 2`} />
          ))}
        </Card>
      </FormSection>
      <FormSection name="colors">
        <FoldingCard title="已停用色号 Disabled" titleExtra="3">
          <NumberRow form={form} field="tube" label="筒重 Tube weight" required isLast />
        </FoldingCard>
        <Card title="色号 Colors">
          {shrinkages.map(label => (
            <TextRow key={label} form={form} field="name" label={`${label} 3`} />
          ))}
        </Card>
      </FormSection>
    </FormPage>
  );
});

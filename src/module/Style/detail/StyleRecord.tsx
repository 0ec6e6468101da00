import { observer } from 'mobx-react-lite';
import type { StyleDetail } from '@/api/Style';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { RecordPage } from '@/components/record/RecordPage';
import { BasicInfoSection } from './BasicInfoSection';
import { BomTab } from './BomTab';
import { CoverImageSection } from './CoverImageSection';
import { Note } from './Note';
import { ProcessRouteTab } from './ProcessRouteTab';
import { SizeSpecTab } from './SizeSpecTab';
import { SkuMatrixSection } from './SkuMatrixSection';
import { StyleDetailHeaderCard } from './StyleDetailHeaderCard';
import type { StyleDetailScreenStore } from './StyleDetailScreenStore';
import { StyleDetailTabs } from './StyleDetailTabs';

type Props = { store: StyleDetailScreenStore; styleId?: number };

/** A style to be looked up. */
export const StyleRecord = observer(({ store, styleId }: Props) => {
  const { record } = store.editor;
  const { t } = useI18n();
  return (
    <RecordPage
      title={t('styleDetail.titleView')}
      record={record}
      id={styleId}
      rightItem={t('common.edit')}
      rightItemHidden={!record.value}
      onRightItemClick={() => store.enterEdit()}
    >
      {style => (
        <>
          <CoverImageSection store={store} />
          <StyleDetailHeaderCard style={style} />
          <StyleDetailTabs selected={store.tab} onSelect={tab => store.show(tab)} />
          <TabContent store={store} style={style} />
        </>
      )}
    </RecordPage>
  );
});

const TabContent = observer(({ store, style }: { store: StyleDetailScreenStore; style: StyleDetail }) => {
  const { t } = useI18n();
  switch (store.tab) {
    case 'info':
      return (
        <>
          <BasicInfoSection store={store} />
          <SkuMatrixSection style={style} />
        </>
      );
    case 'bom':
      return <BomTab bom={style.bom} />;
    case 'process':
      return <ProcessRouteTab route={store.processRoute} styleId={style.id} />;
    case 'spec':
      return <SizeSpecTab bom={style.bom} />;
    case 'related':
      return <Note text={t('styleDetail.tabs.placeholder')} />;
  }
});

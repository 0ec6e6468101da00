import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { useLeaveGuard } from '@/components/editor/useLeaveGuard';
import { PagedGridView } from '@/components/list/PagedGridView';
import { SearchBox } from '@/components/list/SearchBox';
import { materialTypeText } from '@/components/material/materialKind';
import { Page } from '@/components/page/Page';
import { MaterialCell } from './MaterialCell';
import { MaterialGridPickerScreenStore } from './MaterialGridPickerScreenStore';
import type { GridMaterial } from './SkuInput';
import { showMaterialSkuInputSheet } from './showMaterialSkuInputSheet';

const MaterialGridPicker = observer(() => {
  const store = useLocalStore<MaterialGridPickerScreenStore>();
  const { kind = 'FABRIC', isCount } = useParams<'MaterialGridPicker'>();
  const navigation = useNavigation();
  useLeaveGuard({ isTouched: store.count > 0, submit: store.leaving });
  const { count } = store;
  const type = materialTypeText(kind);

  const enter = (material: GridMaterial) =>
    showMaterialSkuInputSheet({
      kind,
      material,
      isCount,
      navigation,
      initialRows: store.chosenOf(material.id),
      onConfirm: rows => store.choose(material.id, rows),
    });
  const finish = () => {
    const picked = store.takeResult();
    if (picked) navigation.returnTo(isCount ? 'StocktakingOrderEdit' : 'PurchaseOrderEditor', { picked });
  };

  return (
    <Page
      title={`选择${type}`}
      footer={
        <ActionBar>
          <Button label={count ? `完成 (${count})` : '完成'} disabled={!count} onPress={finish} />
        </ActionBar>
      }
    >
      <View style={styles.bar}>
        <SearchBox list={store.list} placeholder="搜索编码 / 名称" style={styles.search} />
        <Button
          kind="text"
          label={`+ 新增${type}`}
          onPress={() => navigation.navigate(kind === 'FABRIC' ? 'FabricEditor' : 'AccessoryEditor')}
        />
      </View>
      <PagedGridView
        list={store.list}
        renderItem={material => (
          <MaterialCell material={material} store={store} onPress={() => enter(material)} />
        )}
      />
    </Page>
  );
});

export const MaterialGridPickerScreen = withLocalStore(MaterialGridPicker, MaterialGridPickerScreenStore);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingVertical: 8 },
  search: { flex: 1 },
});

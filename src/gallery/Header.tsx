import { ActionBar } from '@/components/basic/ActionBar';
import { AddButton } from '@/components/basic/AddButton';
import { Button } from '@/components/basic/Button';
import { Icon } from '@/components/basic/Icon';
import { Toast } from '@/components/message/Toast';
import { NavigationHeader } from '@/components/page/NavigationHeader';
import { Shelf, State } from './Shelf';

const tell = () => Toast.show('Pressed');

export const HeaderPieces = () => (
  <Shelf>
    <State name="Header">
      <NavigationHeader titleItem="生产单详情" rightItem="保存" onRightItemClick={tell} />
      <NavigationHeader titleItem="生产单详情" rightItem="提交" rightItemDisabled />
      <NavigationHeader titleItem="Material Purchase Summary Detail" leftItemHidden />
      <NavigationHeader
        titleItem="筛选"
        leftItem={<Icon name="filter" />}
        rightItem={<AddButton label="新增 Add" onPress={tell} />}
      />
    </State>
    <State name="Action bar">
      <ActionBar>
        <Button kind="danger" label="作废 Void" onPress={tell} />
        <Button kind="secondary" label="入库 Inbound" onPress={tell} />
        <Button label="完成 Complete" onPress={tell} />
      </ActionBar>
      <ActionBar>
        {false}
        <Button label="保存 Save" onPress={tell} />
      </ActionBar>
    </State>
  </Shelf>
);

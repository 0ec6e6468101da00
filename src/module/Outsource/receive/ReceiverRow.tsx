import { observer } from 'mobx-react-lite';
import type { Editor } from '@/components/editor/Editor';
import { FieldRow, type FieldRowProps } from '@/components/form/FieldRow';
import { showStaffPicker } from '@/components/picker/showStaffPicker';
import { nameOrId } from '@/components/values/nameOrId';
import type { ReceiptDraft } from './receiptDraft';

type Props = Partial<Pick<FieldRowProps, 'label' | 'placeholder' | 'required' | 'isLast'>> & {
  form: Pick<Editor<ReceiptDraft>, 'draft' | 'errors' | 'set'>;
  pickerTitle?: string;
};

/** Who takes the goods in. */
export const ReceiverRow = observer(({ form, pickerTitle = '选择接收人', ...row }: Props) => (
  <FieldRow
    label="接收人"
    placeholder="请选择"
    {...row}
    value={form.draft.receiverName}
    errorText={form.errors.receiverId}
    onPress={() =>
      showStaffPicker({
        title: pickerTitle,
        onSelect: ({ id, name }) => form.set({ receiverId: id, receiverName: nameOrId(name, id) }),
      })
    }
  />
));

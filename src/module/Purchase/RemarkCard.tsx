import { Card } from '@/components/Card';
import type { Form } from '@/components/form/draft';
import { TextRow } from '@/components/form/TextRow';

/** The last card of each form here. */
export const RemarkCard = ({ form }: { form: Form<{ remark: string }> }) => (
  <Card>
    <TextRow form={form} field="remark" label="备注" placeholder="选填" maxLength={500} multiline isLast />
  </Card>
);

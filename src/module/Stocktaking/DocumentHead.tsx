import type { ReactNode } from 'react';
import type { StocktakingDocument } from '@/api/StocktakingApi';
import { StatusTag } from '@/components/basic/StatusTag';
import { BillHead } from '@/components/record/BillHead';
import { type DocumentKind, statusLook } from './documentStatus';
import { MaterialTypeTag } from './MaterialTypeTag';

type Props = {
  kind: DocumentKind;
  document: StocktakingDocument & { status: number };
  /** Stands beside the kind of material. */
  tag?: ReactNode;
  /** One `LabelValue` for each fact. */
  children: ReactNode;
};

/** What a plan, count or process is, at the top of its page. */
export function DocumentHead({ kind, document, tag, children }: Props) {
  return (
    <BillHead
      code={document.code || '-'}
      tag={<StatusTag {...statusLook(kind, document.status)} dot />}
      badge={
        <>
          <MaterialTypeTag type={document.materialType} />
          {tag}
        </>
      }
    >
      {children}
    </BillHead>
  );
}

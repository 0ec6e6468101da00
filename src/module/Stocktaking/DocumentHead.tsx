import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { StocktakingDocument } from '@/api/StocktakingApi';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/Card';
import { Facts } from '@/components/LabelValue';
import { StatusTag } from '@/components/StatusTag';
import { useEnumWord } from '@/components/useEnumOptions';
import { type DocumentKind, statusLook } from './documentStatus';
import { MaterialTypeTag } from './MaterialTypeTag';

const serverWords = {
  plan: 'InventoryStocktakingPlanStatus',
  order: 'InventoryStocktakingOrderStatus',
  process: 'InventoryStocktakingProcessStatus',
};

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
  const styles = useStyles(createStyles);
  const word = useEnumWord(serverWords[kind]);
  const { label, tone } = statusLook(kind, document.status);
  return (
    <Card>
      <View style={styles.head}>
        <View style={styles.line}>
          <Text role="heading" style={styles.code}>
            {document.code || '-'}
          </Text>
          <StatusTag tone={tone} label={word(document.status, label)} dot />
        </View>
        <View style={styles.line}>
          <MaterialTypeTag type={document.materialType} />
          {tag}
        </View>
      </View>
      <Facts>{children}</Facts>
    </Card>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    head: { gap: spacing.sm, paddingTop: spacing.base, paddingHorizontal: spacing.base },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    code: { ...text.lg, flex: 1, fontWeight: fontWeight.semibold, color: colors.textPrimary },
  });

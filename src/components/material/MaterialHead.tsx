import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Thumbnail } from '@/components/image/Thumbnail';
import * as Light from '@/platform/lightViews';
import { type MaterialNames, materialPictures, skuText } from './materialKind';

type Props = {
  line: MaterialNames;
  /** Without a size there is no picture. */
  pictureSize?: number;
  /** Leaves every touch to the row around the picture. */
  disableBrowser?: boolean;
  /** Leaves out colour and size, as above a table of them. */
  isGroup?: boolean;
  /** A line under the names, such as a remark. */
  note?: string | null;
  /** Stands at the right, such as a quantity; a text is drawn strong. */
  end?: ReactNode;
};

/** Names a material: picture, name, code, colour and size. */
export function MaterialHead({ line, pictureSize, disableBrowser, isGroup, note, end }: Props) {
  const styles = useStyles(createStyles);
  const { materialName, materialCode, zvDocCaptions } = line;
  const sku = !isGroup && skuText(line);
  return (
    <Light.View style={styles.head}>
      {!!pictureSize && (
        <Thumbnail
          size={pictureSize}
          pictures={materialPictures(zvDocCaptions)}
          disableBrowser={disableBrowser}
        />
      )}
      <Light.View style={styles.texts}>
        <Light.Text style={styles.name}>{materialName || materialCode || '-'}</Light.Text>
        <Light.View style={styles.line}>
          {!!materialName && !!materialCode && <Light.Text style={styles.small}>{materialCode}</Light.Text>}
          {!!sku && <Sku line={line} text={sku} />}
        </Light.View>
        {!!note && <Light.Text style={styles.small}>{note}</Light.Text>}
      </Light.View>
      {!!end && (
        <Light.View style={styles.end}>
          {typeof end === 'string' ? <Light.Text style={styles.endText}>{end}</Light.Text> : end}
        </Light.View>
      )}
    </Light.View>
  );
}

/** A colour with its dot, and how wide or long it is. */
export function Sku({ line, text = skuText(line) || '-' }: { line: MaterialNames; text?: string }) {
  const styles = useStyles(createStyles);
  return (
    <Light.View style={styles.sku}>
      {!!line.colorHex && <Light.View style={[styles.dot, { backgroundColor: line.colorHex }]} />}
      <Light.Text style={styles.skuText}>{text}</Light.Text>
    </Light.View>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    texts: { flex: 1, minWidth: 0, gap: spacing.xxs },
    name: { ...text.md, fontWeight: fontWeight.medium, color: colors.textPrimary },
    line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
    small: { ...text.sm, flexShrink: 1, color: colors.textSecondary },
    end: { flexShrink: 0, maxWidth: '45%', alignItems: 'flex-end' },
    endText: {
      ...text.md,
      fontWeight: fontWeight.semibold,
      textAlign: 'right',
      color: colors.textPrimary,
    },
    sku: { flexDirection: 'row', flexShrink: 1, alignItems: 'center', gap: spacing.xs },
    // The ring keeps white visible on a white card, and black on a dark one.
    dot: {
      width: 12,
      height: 12,
      borderStyle: 'solid',
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: radius.full,
    },
    skuText: { ...text.sm, flexShrink: 1, color: colors.textPrimary },
  });

import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import * as Light from '@/platform/lightViews';

type Props = {
  facts: [name: string, value: string | undefined][];
  /** Longer ones are cut; all of them are whole, unless given. */
  lines?: number;
};

/** Facts in two columns, or below each other where one needs more room. An empty one reads "-". */
export function SmallFacts({ facts, lines }: Props) {
  const styles = useStyles(createStyles);
  return (
    <Light.View style={styles.facts}>
      {facts.map(([name, value]) => (
        <Light.View key={name} style={styles.fact}>
          <Light.Text style={styles.name}>{name}</Light.Text>
          <Light.Text numberOfLines={lines} style={styles.value}>
            {value || '-'}
          </Light.Text>
        </Light.View>
      ))}
    </Light.View>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
    fact: { flexDirection: 'row', minWidth: '47%', maxWidth: '100%', gap: spacing.xs },
    name: { ...text.sm, color: colors.textSecondary },
    value: { ...text.sm, flexShrink: 1, color: colors.textPrimary },
  });

import type { ThemeColors } from '@/app/theme/themes';
import type { Tone } from './StatusTag';

/** How a status looks: the tone of its tag, and the colour of its progress bar. */
export type StatusLook = { tone: Tone; color: keyof ThemeColors };

const colors: Record<Tone, keyof ThemeColors> = {
  primary: 'primary',
  success: 'textSuccess',
  warning: 'textWarning',
  danger: 'textDanger',
  purple: 'accentPurple',
  neutral: 'textTertiary',
};

/** Gives each status its look; one that the app does not know looks like `unknown`. */
export const statusLooks =
  <Status extends string | number>(tones: Record<Status, Tone>, unknown: Tone = 'neutral') =>
  (status: Status | null | undefined): StatusLook => {
    const tone = (status != null && tones[status]) || unknown;
    return { tone, color: colors[tone] };
  };

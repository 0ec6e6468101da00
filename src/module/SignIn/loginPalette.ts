/** The sign-in by SMS is dark blue in every theme. */
export const LOGIN_BG = '#071832';
export const FOCUS_BLUE = '#1677FF';
export const FOCUS_BLUE_DEEP = '#0958d9';
export const ICON_DEFAULT = 'rgba(255,255,255,0.35)';
export const ICON_FOCUS = '#69b0ff';
export const TEXT_PLACEHOLDER = 'rgba(147,197,253,0.32)';
export const TEXT_TERTIARY = 'rgba(147,197,253,0.6)';
export const TEXT_TERTIARY_DIM = 'rgba(147,197,253,0.45)';
export const VERSION_FAINT = 'rgba(147,197,253,0.22)';

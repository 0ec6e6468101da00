import { observer } from 'mobx-react-lite';
import { createContext, type PropsWithChildren, useContext } from 'react';
import { useGlobalData } from '@/app/storeContainer';
import { ThemeStore } from './ThemeStore';
import { type AppTheme, lightTheme } from './themes';

const ThemeContext = createContext(lightTheme);

/** Hands the theme to every view below; those that ask for it redraw when it changes. */
export const AppThemeProvider = observer(({ children }: PropsWithChildren) => (
  <ThemeContext value={useGlobalData(ThemeStore).theme}>{children}</ThemeContext>
));

/** The theme in force. */
export const useTheme = () => useContext(ThemeContext);

const built = new WeakMap<object, WeakMap<AppTheme, unknown>>();

/** The style sheet that `createStyles` makes of the theme in force; made once for each theme. */
export function useStyles<S>(createStyles: (theme: AppTheme) => S): S {
  const theme = useTheme();
  const sheets = built.get(createStyles) ?? new WeakMap<AppTheme, unknown>();
  built.set(createStyles, sheets);
  if (!sheets.has(theme)) sheets.set(theme, createStyles(theme));
  return sheets.get(theme) as S;
}

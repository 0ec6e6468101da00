export function setColorScheme(isDark: boolean) {
  document.documentElement.style.colorScheme = isDark ? 'dark' : 'light';
}

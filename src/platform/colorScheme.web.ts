/** Dialogs, scroll bars and fields of the browser follow the page. */
export function setColorScheme(isDark: boolean, _isChosen: boolean) {
  document.documentElement.style.colorScheme = isDark ? 'dark' : 'light';
}

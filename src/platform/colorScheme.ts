/** For the browser, whose own parts (dialogs, scroll bars, fields) follow the page. On phones they follow the system. */
export function setColorScheme(_isDark: boolean) {}

/** For the browser only: on phones every page can be shown inside the app. */
export const openInTab: ((url: string) => void) | undefined = undefined;

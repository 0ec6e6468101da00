/** Whether it leads to a page of the web; other schemes run scripts, read files or open other apps. */
export const isWebAddress = (url = '') => /^https?:\/\/./i.test(url);

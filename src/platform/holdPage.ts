/** For the browser only, where a page can be closed without a word. Gives back the function that ends it. */
export const holdPage = () => () => {};

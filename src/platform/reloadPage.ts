/** For the browser only: phones have all their code. */
export async function reloadPage() {}

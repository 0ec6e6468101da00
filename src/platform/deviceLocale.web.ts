// The phones' library works out everything about a region at once, which holds up the first screen.
export const deviceLanguage = () => navigator.language;
export const writesCommaAsPoint = () => (1.5).toLocaleString().includes(',');

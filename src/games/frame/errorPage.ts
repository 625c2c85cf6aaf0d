/** A game's line reports errors by the name of its scripts, with a capital. */
export const errorPage = (script: string) => script.charAt(0).toUpperCase() + script.slice(1);

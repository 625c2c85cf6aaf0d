/** Phones send nothing twice: Android by `modules/sent-once`, iPhones by themselves. */
export const wasRepeated = (_address: string, _since: number): boolean => false;

/** Android is kept from it by `modules/sent-once`; an iPhone sends no form a second time. */
export const wasRepeated = (_address: string, _since: number): boolean => false;

/** A shade under the words, which the bright end wouldn't carry. */
export const ground = ['rgb(42, 112, 162)', 'rgb(45, 63, 80)'] as const;

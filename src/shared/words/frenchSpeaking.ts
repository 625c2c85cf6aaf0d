/** Countries far from France where French is spoken, by their codes. */
export const frenchSpeaking = ['CI', 'BJ', 'CM', 'NE', 'NG', 'TG', 'CD', 'ML', 'CG', 'DJ'];

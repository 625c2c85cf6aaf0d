/** Behind pale blue words and numbers, which nothing brighter would carry. */
export const night = ['rgb(22,82,112)', 'rgb(9,36,58)'] as const;
export const paleBlue = 'rgb(131,207,227)';

/** How one tab gives way to another. */
export const tabMotion = 'none';

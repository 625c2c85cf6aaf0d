export const tabMotion = 'fade';

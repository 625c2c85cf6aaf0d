/** The screens of this folder, and what they are opened with. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface CardRoutes {}

export const cardScreens = {};

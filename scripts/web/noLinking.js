/** In the place of the navigator's own: addresses lead nowhere by themselves, and it can start at once. */
const nothing = { then: (then) => Promise.resolve(then(undefined)) };

export const useLinking = () => ({ getInitialState: () => nothing });

/** How each of the two titles shows itself on the contest's ground. */
export const looks = {
  F: {
    name: 'Miss',
    icon: 'crown',
    crown: 'crownMiss',
    fill: 'rgb(224,146,150)',
    /** On that fill. */
    ink: 'rgb(70,14,40)',
    /** On a panel. */
    text: 'rgb(255,190,194)',
    check: 'rgb(176,52,84)',
  },
  H: {
    name: 'Mister',
    icon: 'bow-tie',
    crown: 'crownMister',
    fill: 'rgb(161,203,204)',
    ink: 'rgb(8,48,56)',
    text: 'rgb(184,228,229)',
    check: 'rgb(8,96,110)',
  },
} as const;

export const gold = 'rgb(255,216,77)';

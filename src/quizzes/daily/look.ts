/** The colours of the day's quiz, in every theme. */
export const daily = {
  look: {
    ground: ['rgb(66,83,137)', 'rgb(45,92,16)'] as [string, string],
    plate: 'rgba(14,26,48,.6)',
    ink: 'white',
    accent: 'rgb(44,62,116)',
    header: 'rgb(66,83,137)',
  },
};

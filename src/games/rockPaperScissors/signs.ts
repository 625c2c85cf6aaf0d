export const pictures = {
  1: 'Tovregame/rockPaperScissors/rock',
  2: 'Tovregame/rockPaperScissors/paper',
  3: 'Tovregame/rockPaperScissors/scissor',
} as const;

export const names = { 1: 'rock', 2: 'paper', 3: 'scissors' } as const;

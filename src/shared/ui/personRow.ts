/** Of a member in a list, and of what holds their place until they come. */
export const personRow = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 12,
  height: 66,
  paddingHorizontal: 16,
} as const;

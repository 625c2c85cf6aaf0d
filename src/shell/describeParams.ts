/** Parameters whose value says where a member went, and nothing of what they wrote or who they are. */
const plain = /^(id|modalType|type\w*|\w+(Id|ID))$/;

/**
 * A screen's parameters as crash reports and analytics may know them: plain ids and kinds. Names,
 * addresses, records and texts stay on the phone.
 */
export function describeParams(params: unknown): string {
  if (typeof params !== 'object' || params === null) return 'Aucun';
  const shown = Object.entries(params).map(([name, value]) => {
    const tellable =
      typeof value === 'boolean' ||
      typeof value === 'number' ||
      (typeof value === 'string' && value.length <= 40 && plain.test(name));
    return [name, tellable ? value : '…'];
  });
  return JSON.stringify(Object.fromEntries(shown));
}

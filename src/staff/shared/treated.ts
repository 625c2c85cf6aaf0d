/** Tells the service what was done about a report, which waits until then. */
export const treated = (idReport: string, typeAction: string) => ({
  path: '/app/admin/utils/reports.php',
  fields: { updateReport: 1, idReport, typeAction },
  unread: true,
});

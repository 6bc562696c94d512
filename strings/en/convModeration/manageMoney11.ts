export const manageMoney11 = {
  titleReportsAndExport: 'Reports',
  subMoney0: 'Money · {0}',
  purposeDownloadYourData: 'Take your data along, as tables for any spreadsheet.',
  noteMemberFilesNever: 'No file holds phone numbers or street addresses of your members.',
  sectionComingSoon: 'Coming soon',
  row1MonthlyPDFReport: 'A monthly report as a PDF',
  row1MetaEmailedOnThe: 'By email on the first of each month',
  tagSoon: 'Soon',
  reports: {
    sales: 'Sales',
    members: 'Members',
    orders: 'Shop orders',
    students: 'Course students',
  },
  metas: {
    sales: 'What came in, with which code, and what you gave back',
    members: 'Who is here, since when, and on which plan',
    orders: 'Items, status, courier and tracking',
    students: 'Progress and certificates in each course',
  },
  download: 'Download',
  downloadOf: (report: string) => `Download ${report}`,
  saved: (rows: number) =>
    rows === 1 ? 'A table with 1 row is ready' : `A table with ${rows} rows is ready`,
  missing: (courses: string) => `These courses could not be read and are missing: ${courses}`,
};

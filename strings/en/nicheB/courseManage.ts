export const courseManage = {
  archiveBody: (students: number) =>
    `It leaves Book & buy and nobody new can buy it. Its ${students === 1 ? '1 student' : `${students} students`} can't play the lessons any more; certificates stay valid.`,
};

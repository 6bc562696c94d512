/**
 * Labels call types and weekly hours. title10Calls already holds “1:”, so {0} takes only the
 * second number: 1 gives “1:1 calls”.
 */
export const manageSell17 = {
  title10Calls: '1:{0} calls',
  subSelling0: 'Selling · {0}',
  labelAdd: 'Add a call',
  purposeCallTypesMembers: 'The calls that members can book, and when.',
  sectionYourHours: 'Your hours',
  labelMonToFri: 'Mon to Fri',
  labelSaturday: 'Saturday',
  labelSunday: 'Sunday',
  valueOff: 'Off',
  labelGapBetweenCalls: 'Gap between calls',
  labelBookAtLeast: 'Notice you like',
  helpTimesShowIn: 'Times show in India time.',
};

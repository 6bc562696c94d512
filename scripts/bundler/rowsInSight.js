/** A list can tell which of its rows are in sight; the app never asks. */
export default class ViewabilityManager {
  recordInteraction() {}
  clearLastReportedViewableIndices() {}
  dispose() {}
}

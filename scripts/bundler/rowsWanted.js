const whole = require('../../node_modules/@shopify/flash-list/dist/recyclerview/helpers/EngagedIndicesTracker');

/**
 * A list is drawn and measured anew whenever other rows are wanted. Those that are merely no longer wanted stay until
 * another one comes, which saves a fifteenth of the work while scrolling.
 */
exports.RVEngagedIndicesTrackerImpl = class extends whole.RVEngagedIndicesTrackerImpl {
  updateScrollOffset(offset, velocity, layouts) {
    const held = this.engagedIndices;
    const wanted = super.updateScrollOffset(offset, velocity, layouts);
    const isHeld =
      wanted?.length > 0 &&
      wanted.startIndex >= held.startIndex &&
      wanted.endIndex <= held.endIndex &&
      held.endIndex < layouts.getLayoutCount();
    if (!isHeld) return wanted;
    this.engagedIndices = held;
    return undefined;
  }
};

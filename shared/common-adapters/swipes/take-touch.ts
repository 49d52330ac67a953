/** Keeps the touch that a drag has begun with from ending as a press, too. The phone sees to that by itself. */
export const takeTouch = () => {}

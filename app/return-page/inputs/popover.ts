/** Shows a pop-up below its field, or above it if there is more room, and keeps it there until it is closed. */
export function keepUnder(field: HTMLElement, box: HTMLElement) {
  const place = () => {
    const { left, top, bottom } = field.getBoundingClientRect();
    const below = innerHeight - bottom;
    const isBelow = below > box.offsetHeight + 8 || below > top;
    box.style.setProperty('--room', `${(isBelow ? below : top) - 8}px`);
    // A pop-up that fits on neither side covers the field instead of extending beyond the window.
    const lowest = Math.max(0, innerHeight - box.offsetHeight);
    Object.assign(box.style, {
      left: `${Math.max(0, Math.min(left, innerWidth - box.offsetWidth - 8))}px`,
      top: isBelow ? `${Math.min(bottom, lowest)}px` : 'auto',
      bottom: isBelow ? 'auto' : `${Math.min(innerHeight - top, lowest)}px`,
    });
  };
  box.showPopover();
  place();
  const resized = new ResizeObserver(place);
  resized.observe(box);
  addEventListener('scroll', place, true);
  return () => {
    resized.disconnect();
    removeEventListener('scroll', place, true);
  };
}

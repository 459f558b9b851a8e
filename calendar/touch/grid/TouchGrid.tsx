export function TouchGrid() {
  return null;
}

export default TouchGrid;

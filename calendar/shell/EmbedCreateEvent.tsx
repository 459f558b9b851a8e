export default function EmbedCreateEvent() {
  return null;
}

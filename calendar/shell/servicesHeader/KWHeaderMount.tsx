export default function KWHeaderMount() {
  return null;
}

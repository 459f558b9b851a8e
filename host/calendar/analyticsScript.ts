/** Stands for the analytics service's script: keeps in the page what it was told. */
export const analyticsScript = `<script id="tallyra-js" nonce="{{NONCE}}">
window.metrics = [];
window.Zq.Tallyra = class { params(record) { window.metrics.push(record); } };
</script>`;

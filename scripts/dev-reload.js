// Part of development builds only.
new EventSource('http://localhost:35729').onmessage = () => location.reload();

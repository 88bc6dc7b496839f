// Reloads the page when the build has changed. This script is part of development builds only.
new EventSource('http://localhost:35729').onmessage = () => {
  const [token, refreshToken] = ['auth_token', 'refresh_token'].map(name => localStorage.getItem(name));
  // Each start of the app ends the session, except at the address to which a sign-in leads.
  if (token && refreshToken) location.assign(`/login-verify?${new URLSearchParams({ token, refreshToken })}`);
  else location.reload();
};

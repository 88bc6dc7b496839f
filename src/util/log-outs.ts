/** By this channel, the tabs of a browser tell one another that a member has logged out. Its messages name the member. */
export const openLogOuts = (): BroadcastChannel => new BroadcastChannel('log-out');

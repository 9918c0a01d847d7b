namespace Hushery.LocalServices;

/// <summary>How a player without an account has signed in. The numbers are the client's "source".</summary>
public enum OldWayIn { Google, Facebook, Device }

namespace Trelvan.SDK.Modules.Compliance;

public enum TrelvanRealNameVerificationState { Unknow = -2, Unauthorized, Sumbitted, Authorized, Denied }

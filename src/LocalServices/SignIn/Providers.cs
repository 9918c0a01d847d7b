namespace Hushery.LocalServices;

/// <summary>Who has test accounts, by the names that the account service has for their login types.</summary>
public static class Providers
{
    public const string Google = "googleplus", Facebook = "facebook", Trelvan = "trelvanaccount";

    internal static bool Has(string name) => name is Google or Facebook or Trelvan;
}

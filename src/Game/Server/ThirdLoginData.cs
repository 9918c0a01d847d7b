/// <summary>The saved logins.</summary>
public class ThirdLoginData
{
    /// <summary>0 none, 1 Facebook, 2 Google, 4 guest.</summary>
    public int LastLoginChannel;
}

public partial class SdkMgr
{
    /// <summary>A developer's switch for the scripts; the test panel flips it.</summary>
    public bool _Test_PayOn = true;
}

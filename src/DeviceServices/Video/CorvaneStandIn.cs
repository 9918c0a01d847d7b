/*
 * Shows the test video and answers at its close whether the reward came first, or false when the
 * show fails.
 */
namespace Hushery.DeviceServices;

internal sealed class CorvaneStandIn(TestVideo video) : ICorvaneNetwork
{
    public bool IsAvailable => video.IsAvailable;

    public void Show(string placement, Action<bool> answer)
    {
        var isRewarded = false;
        video.Show(new() { Rewarded = () => isRewarded = true, Closed = () => answer(isRewarded), ShowFailed = _ => answer(false) });
    }
}

/*
 * Async loads share the slots counted in AbTask.cur_asset_async_num: Load is polled and returns
 * false until a slot was free and the request it started is done. Immediate loads bypass the
 * count.
 */
using Hushery.Engine;

/// <summary>Loads a built-in resource. Loads over several frames take turns.</summary>
[HotPatchable]
public class AssetLoader_Resources(CAsset asset) : AssetLoader(asset)
{
    private ResourceLoad<EngineObject>? request;

    public override float GetProgress() => request?.Progress ?? 0;

    public override bool Load(enResType type, string path, bool isAsync, out EngineObject? loaded)
    {
        loaded = null;
        if (!isAsync)
        {
            loaded = Resources.Load(path, TypeOf(type));
            return true;
        }

        if (request is { IsDone: true })
        {
            loaded = request.Result;
            Abandon();
            return true;
        }

        // With a maximum of 1, a second asset gets false until the first gives its slot back.
        if (request == null && AbTask.cur_asset_async_num < AbTask.MAX_ASSET_ASYNC_NUM)
        {
            request = Resources.LoadAsync(path, TypeOf(type));
            AbTask.cur_asset_async_num++;
        }

        return false;
    }

    /// <summary>
    /// Clearing request ensures that the slot is given back once, even if this is called twice.
    /// </summary>
    internal override void Abandon()
    {
        if (request != null)
            AbTask.cur_asset_async_num--;
        request = null;
    }
}

using System.Numerics;
using Hushery.Engine;

public partial class CSceneObjectPool
{
    // By due time; of equal ones the latest request comes first.
    private readonly LinkedList<stDelayRecycle> m_delayRecycle = [];

    public delegate void OnDelayRecycleDelegate(CPooledSceneObject recycleObj, float[]? objSize, Vector3[]? scale);

    private static int NowMilliseconds => (int)(Time.GameTime * 1000);

    /// <summary>Takes the instance back after some game time, right after the callback.</summary>
    public void RecycleSceneObjectDelay(
        CPooledSceneObject? pooledScript, int delayMillSeconds, OnDelayRecycleDelegate? callback = null, float[]? objSize = null, Vector3[]? objScale = null)
    {
        if (pooledScript == null)
            return;

        var added = new stDelayRecycle(pooledScript, NowMilliseconds + delayMillSeconds, objSize, objScale, callback);
        var before = m_delayRecycle.Last;
        while (before != null && before.Value.recycleTime >= added.recycleTime)
            before = before.Previous;

        if (before == null)
            m_delayRecycle.AddFirst(added);
        else
            m_delayRecycle.AddAfter(before, added);
    }

    /// <summary>Takes all waiting instances back now, without their callbacks.</summary>
    public void ClearDelayRecycleObjectsSync()
    {
        while (m_delayRecycle.First is { } first)
        {
            m_delayRecycle.RemoveFirst();
            RecycleSceneObject(first.Value.recycleObj);
        }
    }

    private void RecycleDue()
    {
        var now = NowMilliseconds;
        while (m_delayRecycle.First is { Value: var due } && due.recycleTime <= now)
        {
            m_delayRecycle.RemoveFirst();
            try
            {
                due.callback?.Invoke(due.recycleObj, due.objSize, due.objScale);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"Recycling '{due.recycleObj.m_templateKey}'");
            }

            RecycleSceneObject(due.recycleObj);
        }
    }

    private readonly record struct stDelayRecycle(
        CPooledSceneObject recycleObj, int recycleTime, float[]? objSize, Vector3[]? objScale, OnDelayRecycleDelegate? callback);
}

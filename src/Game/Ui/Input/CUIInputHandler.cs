/*
 * Keeps one static table, indexed by touch id, that all handlers share; each slot holds the
 * instance id of the owner, or 0 for none. Initialisation takes the component's id, pressing
 * writes it to the touch's slot and releasing clears it. Lookups by instance id also check the
 * slot against the touches now present, since an entry can outlast its touch.
 */
using Hushery.Engine;

namespace UGUI;

/// <summary>Remembers which component each of the first five touches belongs to.</summary>
[ScriptVisible]
public class CUIInputHandler : CUIComponent, IPointerDown, IPointerUp
{
    public const int c_maxTouchAmount = 5;

    private static readonly int[] s_touchedHandlerID = new int[c_maxTouchAmount];

    protected int m_instanceID;

    /// <summary>
    /// Registers the clearing of the table, which is static and so outlives any single component.
    /// </summary>
    static CUIInputHandler() => ProcessState.Register(() => Array.Clear(s_touchedHandlerID));

    public static void RecordTouchHandlerID(PointerEvent eventData, int instanceID)
    {
        // Ids 0 to 4 have a slot. Others, such as -1 or 5, are ignored rather than overrunning the
        // array.
        if (eventData.PointerId is >= 0 and < c_maxTouchAmount)
            s_touchedHandlerID[eventData.PointerId] = instanceID;
    }

    public static void ClearTouchHanderID(PointerEvent eventData) => RecordTouchHandlerID(eventData, 0);

    /// <summary>Forgets the owners of touches that are over.</summary>
    public static void RefreshTouchHanderID()
    {
        for (var id = 0; id < c_maxTouchAmount; id++)
        {
            if (!TryFindTouch(id, out _))
                s_touchedHandlerID[id] = 0;
        }
    }

    /// <summary>
    /// An id out of range gives 0, the same answer as a touch without owner.
    /// </summary>
    public static int GetTouchHandlerID(int touchID) => touchID is >= 0 and < c_maxTouchAmount ? s_touchedHandlerID[touchID] : 0;

    /// <summary>The first touch that belongs to the component of this id.</summary>
    public static bool GetTouch(int instanceID, out Touch touch)
    {
        // Goes by ascending touch id, not by time of press: with slots 1 and 3 owned, touch 1 wins
        // while it is present.
        for (var id = 0; id < c_maxTouchAmount; id++)
        {
            if (s_touchedHandlerID[id] == instanceID && TryFindTouch(id, out touch))
                return true;
        }

        touch = default;
        return false;
    }

    public override void Initialize(CUIForm? formScript)
    {
        if (m_isInitialized)
            return;

        // Must be set before a press arrives, because the press records this value as the owner.
        m_instanceID = Id;
        base.Initialize(formScript);
    }

    public virtual void OnPointerDown(PointerEvent e) => RecordTouchHandlerID(e, m_instanceID);

    /// <summary>
    /// Clears the slot whoever owns it; the recorded id isn't compared with this component's.
    /// </summary>
    public virtual void OnPointerUp(PointerEvent e) => ClearTouchHanderID(e);

    private static bool TryFindTouch(int id, out Touch touch)
    {
        foreach (var present in PointerInput.Touches)
        {
            if (present.Id == id)
            {
                touch = present;
                return true;
            }
        }

        touch = default;
        return false;
    }
}

using System.Globalization;
using System.Numerics;
using Hushery.Engine;
using UGUI;

/// <summary>The badge with the frame rate, the memory in use and the resource version. It can be dragged, and a click opens the test panel.</summary>
public class UIDebug : CUIEventScript
{
    private const float SecondsUntilFaint = 3, FaintAlpha = 0.3f;

    // Kept, so that a frame makes no text.
    private static readonly string[] rateTexts = [.. Enumerable.Range(0, Loop.TargetRate + 1).Select(rate => TextOf(rate))];

    [Setting(Required = true)] public Group canvasGroup = null!;
    [Setting(Required = true)] public Button btnFPS = null!;
    [Setting(Required = true)] public Label txtFpsCur = null!, txtFpsMax = null!;
    [Setting(Required = true)] public Label txtAssetMenUsed = null!, txtAssetMenTotal = null!;
    [Setting(Required = true)] public Label txtMonoMenUsed = null!, txtMonoMenTotal = null!;
    [Setting(Required = true)] public Label txtConfigTimeStamp = null!;

    private readonly EFPSCounter fps = EFPSCounter.Create(0.5f);
    private readonly IGCTools gcTools = new GCProfiler();
    private string strConfigTimeStamp = "";
    private float m_lastTouchTime;

    private RectTransform Badge => (RectTransform)btnFPS.Transform;

    public override void Initialize(CUIForm? formScript)
    {
        m_customUpdateFlags |= enCustomUpdateFlag.eUpdate;
        base.Initialize(formScript);
        OnFpsFixedPosition(Badge, Badge.AnchoredPosition);
    }

    public override void OnOpen()
    {
        if (DeveloperTools.Admit(this))
            btnFPS.Clicked.Add(OnFPSClick);
    }

    public override void OnClose()
    {
        base.OnClose();
        btnFPS.Clicked.Remove(OnFPSClick);
    }

    public override void CustomUpdate()
    {
        canvasGroup.Alpha = Time.GameTime - m_lastTouchTime > SecondsUntilFaint ? FaintAlpha : 1;
        fps.Update();
        txtFpsCur.Text = rateTexts[Math.Min(fps.currentFPS, Loop.TargetRate)];
        txtFpsMax.Text = rateTexts[Loop.TargetRate];
        if (Time.FrameNumber % Loop.TargetRate == 0)
            ShowMemoryAndVersion();
    }

    public override void OnBeginDrag(PointerEvent e)
    {
        base.OnBeginDrag(e);
        m_lastTouchTime = Time.GameTime;

        // The badge stays under the pointer, so the release would count as a click.
        e.Taken = true;
    }

    public override void OnDrag(PointerEvent e)
    {
        base.OnDrag(e);
        m_lastTouchTime = Time.GameTime;
        SetPosition(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        base.OnEndDrag(e);
        m_lastTouchTime = Time.GameTime;
    }

    public void OnFPSClick()
    {
        ABSystem.Instance.LoadImme(AbTag.Debug, enResType.eTemplate, CUIID.Canvas_Test);
        CUIManager.Instance.OpenForm(CUIID.Canvas_Test, useFormPool: true, useCameraRenderMode: true, bReopen: true);
    }

    public void OnFPSLongPress(object? sender) { }

    public void SetPosition(PointerEvent e)
    {
        if (myForm.Exists())
            OnFpsFixedPosition(Badge, CUIUtility.Screen_To_UGUI_LocalPoint(myForm.GetCamera(), new(e.Position, 0), (RectTransform)myForm.Transform));
    }

    /// <summary>Puts the rectangle as near to the position as it gets while all of it stays in the form.</summary>
    public void OnFpsFixedPosition(RectTransform rect, Vector2 position)
    {
        if (!myForm.Exists())
            return;

        var reach = Vector2.Max((myForm.GetViewSize() - rect.Size) / 2, Vector2.Zero);
        rect.AnchoredPosition = Vector2.Clamp(position, -reach, reach);
    }

    private static string TextOf(long number) => number.ToString(CultureInfo.InvariantCulture);

    private void ShowMemoryAndVersion()
    {
        var memory = Device.Memory;
        txtAssetMenUsed.Text = TextOf(IGCTools.WholeMiB(memory.NativeUsed));
        txtAssetMenTotal.Text = TextOf(IGCTools.WholeMiB(memory.NativeReserved));
        txtMonoMenUsed.Text = TextOf(gcTools.used_size);
        txtMonoMenTotal.Text = TextOf(gcTools.heap_size);
        if (strConfigTimeStamp.Length == 0)
            strConfigTimeStamp = UserDataManager.Instance.ResVersion;
        txtConfigTimeStamp.Text = strConfigTimeStamp;
    }
}

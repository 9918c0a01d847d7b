using UGUI;

/// <summary>The code behind a screen.</summary>
public class BaseUIForm : CUIComponent
{
    public BaseUIForm() => m_customUpdateFlags = enCustomUpdateFlag.eUpdate;
}

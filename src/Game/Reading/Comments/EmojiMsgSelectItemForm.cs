using Hushery.Engine;

/// <summary>One cell of an emoji picker.</summary>
[ScriptVisible]
public class EmojiMsgSelectItemForm : Component
{
    [Setting(Required = true)] public Image IconImage = null!;

    private readonly Taps taps = new();

    /// <param name="vIndex">From 0; a tap hands it to the callback.</param>
    public void Init(int vType, int vIndex, Action<int>? vCallBack)
    {
        IconImage.Sprite = Emoji.Picture(vType, vIndex + 1);
        taps.Clear();
        taps.Add(IconImage.SceneObject, () =>
        {
            AudioManager.Instance.PlayTones(AudioTones.dialog_choice_click);
            vCallBack?.Invoke(vIndex);
        });
    }

    public void Dispose()
    {
        taps.Clear();
        IconImage.Sprite = null;
    }
}

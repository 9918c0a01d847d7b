using System.Numerics;
using GameCore.UGUI;
using Hushery.Engine;

/// <summary>The button of one option, with its price while that is still to be paid.</summary>
[HotPatchable]
public class UIBubbleSelectionItem : ChoiceButton
{
    /// <summary>Only a script's replacement has a use for <paramref name="dialogid"/>.</summary>
    public void Init(string? text, int cost, int hiddenEgg, int vIndex, int dialogid)
    {
        Transform.LocalScale = Vector3.One;
        (HiddenEgg, Index) = (hiddenEgg, vIndex);
        ButtonSelectionText.Text = StringUtils.ReplaceChar(text);

        var isDue = cost != 0
            && Scripts.Run($"return Cache.ChapterCache:CheckPayOptions(Cache.ChapterCache.cur_stepinfo.dialogid,{vIndex + 1})") is not true;
        ButtonBG.Sprite = ResourceManager.Instance.GetUISprite(isDue ? "DialogBox/bg_chat_choice2" : "DialogBox/bg_chat_choice");
        DiamaondImage.SceneObject.SetActiveEx(isDue);
        SelectEffect.SetActiveEx(isDue);
        if (isDue)
            (Cost, CostText.Text) = (cost, cost.ToString());
    }

    public void Dispose() => ButtonBG.Sprite = null;

    // The group plays the tone of a choice.
    protected override void OnWake() => SceneObject.Get<UITweenButton>()?.buttonSounds = static _ => { };
}

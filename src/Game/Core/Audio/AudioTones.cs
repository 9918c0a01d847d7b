/// <summary>The interface's short sounds, each named like its clip.</summary>
public enum AudioTones
{
    book_click,
    dialog_click,
    diamond_click,
    dialog_choice_click,
    RewardWin,
    LoseFail,
}

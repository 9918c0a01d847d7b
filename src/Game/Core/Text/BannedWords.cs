using Hushery.Engine;

/// <summary>Masks banned words in the input field beside it while the player types.</summary>
public class BannedWords : Component
{
    [Setting] public bool needReplace = true;

    private List<t_Banned_Words>? BanWords;
    private InputField? InputTrans;

    /// <summary>Whether the text holds a banned word. Always false while words are masked.</summary>
    public bool haveBannedWords() => BanWords != null && !needReplace && InputTrans != null && BanWords.Exists(word => Holds(InputTrans.Text, word));

    public void OnValueChanged(string text)
    {
        if (BanWords == null || !needReplace || InputTrans == null)
            return;

        foreach (var word in BanWords)
        {
            if (!Holds(text, word))
                continue;

            Log.Info("包含敏感词汇:" + word.BannedWord + ",需要进行替换");
            var caret = InputTrans.Caret;
            // Runs this pass again, nested, on the masked text.
            InputTrans.Text = InputTrans.Text.Replace(word.BannedWord, new string('*', word.BannedWord.Length));
            InputTrans.Caret = caret;
        }
    }

    protected override void OnStart()
    {
        BanWords = GameDataMgr.Instance.table.GetBannedWordsList();
        InputTrans = SceneObject.Get<InputField>();
        InputTrans?.Changed.Add(OnValueChanged);
    }

    private static bool Holds(string text, t_Banned_Words word) =>
        word.BannedWord.Length > 0 && text.Contains(word.BannedWord, StringComparison.Ordinal);
}

/*
 * Hands scripts the templates from which list items are made. Every getter passes its own static
 * field by reference to ItemTemplate, which returns the kept object or loads it from Resources and
 * stores it there. ClearItemTemplates empties the fields, after which the next getter loads
 * afresh.
 */
using Hushery.Engine;

// The built-in templates of list items, each loaded once.
public static partial class LuaHelper
{
    public static SceneObject? book_template, story_template, bookrank_template, Icon_template, rank_template, mainBook_template, booktype_template;

    public static SceneObject? GetBookItem() => ItemTemplate(ref book_template, "UI/BookItem/BookItem");

    public static SceneObject? GetStoryItem() => ItemTemplate(ref story_template, "UI/BookItem/StoryItem");

    public static SceneObject? GetBookRankItem() => ItemTemplate(ref bookrank_template, "UI/BookItem/BookRankItem");

    public static SceneObject? GetIconItem() => ItemTemplate(ref Icon_template, "UI/IconItem/IconItem");

    public static SceneObject? GetRankItem() => ItemTemplate(ref rank_template, "UI/BookItem/RankItem");

    public static SceneObject? GetBookMainItem() => ItemTemplate(ref mainBook_template, "UI/BookItem/BookMainItem");

    public static SceneObject? GetBookTypeItem() => ItemTemplate(ref booktype_template, "UI/BookItem/BookTypeItem");

    /// <summary>
    /// Asks Exists rather than testing for null, so a template that is gone is loaded again; a load
    /// that gave null is retried on the next call.
    /// </summary>
    private static SceneObject? ItemTemplate(ref SceneObject? kept, string path) => kept.Exists() ? kept : kept = Resources.Load<SceneObject>(path);

    private static void ClearItemTemplates() =>
        book_template = story_template = bookrank_template = Icon_template = rank_template = mainBook_template = booktype_template = null;
}

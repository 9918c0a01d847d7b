// Single parts of a book's data, each with its version.

public class VersionBookDetailInfo
{
    /// <summary>
    /// Starts as an empty string, so JSON without a key leaves it empty and not null. The data
    /// below have no such default and stay null when left out.
    /// </summary>
    public string key = "";
    public int version;
    public JDT_Book? info;
}

/// <summary>
/// Holds a single chapter, where VersionChapterList holds several under one key and version.
/// </summary>
public class VersionChapterInfo
{
    public string key = "";
    public int version;
    public JDT_Chapter? info;
}

public class VersionChapterList
{
    public string key = "";
    public int version;
    /// <summary>
    /// One version stands for the whole list; the rows aren't versioned singly here.
    /// </summary>
    public List<JDT_Chapter>? list;
}

public class VersionDialogList
{
    public string key = "";
    public int version;
    public List<JDT_Dialog>? list;
}

public class VersionSkinList
{
    public string key = "";
    public int version;
    public List<JDT_Skin>? list;
}

public class VersionClothesPriceList
{
    public string key = "";
    public int version;
    public List<JDT_ClothesPrice>? list;
}

public class VersionRoleModelList
{
    public string key = "";
    public int version;
    public List<JDT_RoleModel>? list;
}

public class VersionModelPriceList
{
    public string key = "";
    public int version;
    public List<JDT_ModelPrice>? list;
}

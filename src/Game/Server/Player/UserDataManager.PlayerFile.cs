using Hushery.Engine;

/// <summary>The player file, which is read and never written, and the record's books.</summary>
public partial class UserDataManager
{
    /// <summary>Replaces the record by the file's. After any failure the record stays as it was.</summary>
    public void ReadBookData()
    {
        if (ReadPlayerFile(path + "/UserData") is { } record)
            m_userData = record;
    }

    public bool IsExist(string? path) => path != null && Files.Exists(path);

    // These four change a book that scripts have entered; they add none.

    public void RecordPlayerRoleId(int bookId, int roleId) => FindBook(bookId)?.PlayerDetailsID = roleId == 0 ? 1 : roleId;

    public void RecordPlayerCurClothId(int bookId, int clothId) => FindBook(bookId)?.PlayerClothes = clothId == 0 ? 1 : clothId;

    public void RecordPlayerName(int bookId, string name) => FindBook(bookId)?.PlayerName = name;

    public void RecordPhoneMode(int bookId, int inPhoneMode, int phoneRoleId)
    {
        if (FindBook(bookId) is { } book)
            (book.IsPhoneCallMode, book.PhoneRoleID) = (inPhoneMode == 1, phoneRoleId);
    }

    /// <summary>The numbers above 0 of a comma list.</summary>
    public List<int> ConvertStr2List(string? text) => [.. CommaList.Split(text).Select(Number).Where(id => id > 0)];

    public string ConvertList2Str(List<int>? list) => string.Join(',', list ?? []);

    public int ConvertStr2Int(string? text) => string.IsNullOrEmpty(text) ? 0 : Number(text);

    private BookData? FindBook(int bookId) => UserData.BookDataList.FindFirst(book => book.BookID == bookId);

    private static UserData? ReadPlayerFile(string file)
    {
        try
        {
            return DecodeOrDelete(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A file that is only locked may be sound.
            Log.Error($"The player file can't be used: {e.Message}");
            return null;
        }
    }

    private static UserData? DecodeOrDelete(string file)
    {
        try
        {
            return ProtoMessage.Read<UserData>(Files.ReadBytes(file));
        }
        catch (InvalidDataException e)
        {
            Log.Error($"The player file is damaged and will be deleted: {e.Message}");
            Files.Delete(file);
            return null;
        }
    }
}

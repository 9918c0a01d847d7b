public partial class AppconfInfo
{
    public class MessagesInfo
    {
        public ContentInfo? content;

        public void DefaultInfo() => content = new ContentInfo
        {
            maintain = "【游戏维护】信息",
            update = "【更新】展示信息",
            forceUpdate = "【强更】信息",
            login = "【登录】异常提示内容",
        };
    }

    /// <summary>What the start's panels say. The first is a format with start, end and item number.</summary>
    public class ContentInfo
    {
        public string? maintain;
        public string? update;
        public string? forceUpdate;
        public string? login;
    }
}

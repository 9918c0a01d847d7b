using Newtonsoft.Json;

public partial class AppconfInfo
{
    /// <summary>The versions that may run, the login notice, and who is let in during maintenance.</summary>
    public class LoginBoxInfo
    {
        public string? nextVersion;
        public string? version;
        public string? forceVersion;
        public int showLoginPop;
        public string? startTime;
        public string? endTime;
        public int maintenanceAwardNum;
        public List<userListInfo>? whiteList;

        /// <summary>The account ids of <see cref="whiteList"/>, as of its last update.</summary>
        [JsonIgnore] public readonly List<string> MyWhiteList = [];

        public void DefaultInfo()
        {
            showLoginPop = 0;
            nextVersion = version = forceVersion = "1.0.0";
            startTime = "2019-08-01 17:00:00";
            endTime = "2019-08-01 17:02:00";
            maintenanceAwardNum = 1;
            whiteList = [new userListInfo { userList = AppSettings.Current.Defaults.WhiteListed }];
        }

        public void UpdateWhiteList()
        {
            MyWhiteList.Clear();
            foreach (var entry in whiteList ?? [])
            {
                if (entry?.userList is { } id)
                    MyWhiteList.Add(id);
            }
        }
    }

    public class userListInfo
    {
        public string? userList;
    }
}

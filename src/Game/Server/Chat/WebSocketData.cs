using Hushery.Engine;

// The frames of the chat server.

public class WebSocketData;

/// <summary>The greeting, and the answer to a login frame.</summary>
[ScriptVisible]
public class WSBindInfo
{
    public int status;
    public int type;
}

/// <summary>A text from somebody else.</summary>
[ScriptVisible]
public class WSReceiveMsgInfo
{
    public int status;
    public int type;
    public int msg;
    public string? senderinfo;
    public int uid;
    public int sex;
    public string? nickname;
    public string? face;
}

/// <summary>Earlier texts.</summary>
[ScriptVisible]
public class WSChatRecorList
{
    public int status;
    public int type;
    public List<WSChatRecordItemInfo>? recordList;
}

[ScriptVisible]
public class WSChatRecordItemInfo
{
    public int uid;
    public int touid;
    public string? text;
    public string? ctime;
    public int is_read;
}

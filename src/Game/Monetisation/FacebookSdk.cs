/// <summary>The social network's client. There is none on a desktop, so every share fails.</summary>
public class FacebookSdk
{
    public delegate void OnFBShareLinkSucced(string postId);

    public delegate void OnFBShareLinkFaild(bool isCancel, string errorInfo);

    public void FBShareLink(
        string uri, string contentTitle, string contentDesc, string picUri, OnFBShareLinkSucced? onFBShareLinkSucced, OnFBShareLinkFaild? onFBShareLinkFaild) =>
        onFBShareLinkFaild?.Invoke(false, "There is no social client.");
}

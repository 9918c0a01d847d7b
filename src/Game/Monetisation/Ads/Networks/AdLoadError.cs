/// <summary>Why a video could not be loaded.</summary>
public sealed record AdLoadError(string Domain, int Code, string Message, string Response = "");

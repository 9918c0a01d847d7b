namespace Hushery.LocalServices;

/// <summary>Gives out pictures and tables from the program's content, and the two web pages.</summary>
public sealed class ResourceServices
{
}

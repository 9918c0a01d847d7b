/// <summary>The keys under which <see cref="AbAtlasMgr"/> keeps atlases.</summary>
public enum enAtlas
{
    Share,
    Item,
    Singin,
    Main,
    Setting,
    Shop,
    Map,
    GameLoading,
    Game,
    Game2,
    Count,
}

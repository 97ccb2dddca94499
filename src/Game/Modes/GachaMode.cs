namespace Brask.Sarvik;

/// <summary>The hub's summoning view.</summary>
public static class GachaMode
{
    public sealed class Config;

    public static void ShowGachaMode(Config config) { }
}

namespace Brask.Sarvik.UI;

/// <summary>Lets a clan design its banner.</summary>
public sealed class GuildBannerEditController : UIComponentBase
{
    /// <summary>The parts of a banner that have colours.</summary>
    public enum ColorArea
    {
        Shape = 0,
        Detail = 1,
        Icon = 2,
    }
}

using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The page that presents the player's clan.</summary>
public sealed class GuildMainTab : GuildTabViewCell
{
    [Stored] private GuildInfoGroupController _GuildInfo = null!;

    protected override void OnStart() => Follow(_GuildInfo.Init);
}

using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The page with the members of the player's clan.</summary>
public sealed class GuildInfoTab : GuildTabViewCell
{
    [Stored] private GuildInfoController _GuildInfo = null!;

    protected override void OnStart() => Follow(_GuildInfo.Init);
}

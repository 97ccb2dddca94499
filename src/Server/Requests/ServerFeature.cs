namespace Brask.Server;

/// <summary>
/// A feature's rules. Every subclass in this assembly is found by reflection and made once for each server. It keeps no
/// state in fields: that belongs in the <see cref="DocumentStore"/>, where a refused request leaves no trace.
/// </summary>
public abstract class ServerFeature
{
    /// <summary>Hooks run in ascending order, then by class name.</summary>
    public virtual int Order => 0;

    public virtual void MapRoutes(Routes routes)
    {
    }

    /// <summary>Fills a new database with shared state. The made-up players exist already.</summary>
    public virtual void SetUpWorld(ServerCall call)
    {
    }

    /// <summary>Adds this feature's share to a player who was just made. Level, heroes, party, castle and items are there.</summary>
    public virtual void SetUpPlayer(Player player, PlayerPreset preset)
    {
    }

    /// <summary>
    /// Runs at the server's start when the clock has been put back since the last change: what lies further ahead than its
    /// rule allows is cut to that with <see cref="ServerCall.Limit(DateTime, TimeSpan)"/>, or it would block its player until then.
    /// </summary>
    public virtual void LimitTimes(Player player)
    {
    }

    /// <summary>The same for what belongs to no single player.</summary>
    public virtual void LimitTimes(ServerCall call)
    {
    }

    public virtual void OnSignIn(Player player)
    {
    }

    /// <summary>Runs before each of the player's requests, to catch up with the clock. It must be cheap.</summary>
    public virtual void BeforeRequest(PlayerCall call)
    {
    }

    /// <summary>Adds this feature's share to the answer of "/user/set-up-client".</summary>
    public virtual void AddToSetUp(PlayerCall call, SetUpClientResponse setUp)
    {
    }

    /// <summary>Adds this feature's share to a player's public profile, and to its game statistics if they are asked for.</summary>
    public virtual void AddToProfile(Player player, UserInfo profile)
    {
    }

    /// <summary>Adds this feature's share to the answer of "/gifts". Gifts sent here are listed in it.</summary>
    public virtual void AddToMailbox(PlayerCall call, GetGiftsAndNewsResponse mailbox)
    {
    }

    /// <summary>A hero was sold or consumed: forget it wherever this feature has stored its id.</summary>
    public virtual void OnHeroRemoved(Player player, UserMercenary hero)
    {
    }

    /// <summary>Hears every <see cref="Player.Report"/>, inside the same transaction.</summary>
    public virtual void OnActivity(Player player, PlayerActivity activity)
    {
    }

    internal static List<ServerFeature> CreateAll() =>
    [
        .. typeof(ServerFeature).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(ServerFeature)) && !type.IsAbstract)
            .Select(type => (ServerFeature)Activator.CreateInstance(type)!)
            .OrderBy(feature => feature.Order).ThenBy(feature => feature.GetType().Name, StringComparer.Ordinal),
    ];
}

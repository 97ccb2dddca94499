namespace Brask.Gameplay.Combat;

/// <summary>A floating text in an actor's queue.</summary>
/// <param name="healthStatus">A heal number, which stands lower and makes way sooner than a status text.</param>
public sealed record CombatCalloutInfo(string prefabPath, string calloutText, bool healthStatus)
{
    public bool started;

    /// <summary>The game time from which it may start.</summary>
    public double startTime;

    /// <summary>The game time at which the next one may start.</summary>
    public double endTime;
}

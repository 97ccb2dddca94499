namespace Brask.Client.Model;

/// <summary>The status of the player's heroes, by instance id.</summary>
public sealed class MercStatsDict : Dictionary<string, MercenaryStatus>;

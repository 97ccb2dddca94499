namespace Brask.Client.Model;

/// <summary>The state of the player's heroes, by their own ids.</summary>
public sealed class MercStatsDict : Dictionary<string, MercenaryStatus>;

namespace Brask.Client.Model;

/// <summary>A modifier that applies only to this player.</summary>
public sealed class UserModifier : Modifier;

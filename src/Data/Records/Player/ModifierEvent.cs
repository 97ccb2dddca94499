namespace Brask.Client.Model;

/// <summary>A modifier that applies to all players.</summary>
public sealed class ModifierEvent : Modifier;

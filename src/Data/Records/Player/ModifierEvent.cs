namespace Brask.Client.Model;

/// <summary>The server gives it to everybody.</summary>
public sealed class ModifierEvent : Modifier;

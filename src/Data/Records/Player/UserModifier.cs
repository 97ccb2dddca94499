namespace Brask.Client.Model;

/// <summary>Only this player has it.</summary>
public sealed class UserModifier : Modifier;

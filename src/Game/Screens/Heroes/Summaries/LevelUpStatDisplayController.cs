using Engine;

/// <summary>Marks a place for stats. It does nothing itself.</summary>
public sealed class LevelUpStatDisplayController : Component;

using Engine;

/// <summary>Marks a place for skills. It does nothing itself.</summary>
public sealed class LevelUpSkillDisplayController : Component;

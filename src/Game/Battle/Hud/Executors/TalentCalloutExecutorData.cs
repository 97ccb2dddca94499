using Brask.Pellam.ExecutorSystem;

namespace Brask.Gameplay.Combat;

/// <summary>Shows the siege's talents in a callout.</summary>
public record TalentCalloutExecutorData : ExecutableData
{
    /// <summary>The castle section, for whoever reads the scene; the callout doesn't depend on it.</summary>
    public string section = "";
}

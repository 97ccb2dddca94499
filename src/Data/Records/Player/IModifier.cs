namespace Brask.Client.Model;

/// <summary>Something that helps the player for a while.</summary>
public interface IModifier
{
    string Title { get; set; }

    string Description { get; set; }

    string Icon { get; set; }

    /// <summary>Seconds since 1970-01-01 UTC.</summary>
    double EndTime { get; set; }

    List<ModifierCondition> Condition { get; set; }
}

namespace Brask.Client.Model;

/// <summary>A temporary bonus.</summary>
public interface IModifier
{
    string Title { get; set; }

    string Description { get; set; }

    string Icon { get; set; }

    /// <summary>A Unix timestamp in seconds.</summary>
    double EndTime { get; set; }

    List<ModifierCondition> Condition { get; set; }
}

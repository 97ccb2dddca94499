using Engine;

/// <summary>Marks an object that an effect's sequence refers to.</summary>
public sealed class FXTimelineTarget : Component
{
    public string targetId = "";
}

namespace Brask.Gameplay.Combat;

/// <summary>An authored entry that an editor can list.</summary>
public interface IRenderable
{
    string DisplayName { get; }

    bool Collapsed { get; set; }

    bool Render() => false;
}

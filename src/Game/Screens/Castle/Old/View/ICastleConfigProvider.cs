namespace Brask.Sarvik.UI;

/// <summary>Knows what stands where in the castle that is in view.</summary>
public interface ICastleConfigProvider
{
    event Action? OnCastleConfigUpdated;

    CastleConfig Castle { get; }
}

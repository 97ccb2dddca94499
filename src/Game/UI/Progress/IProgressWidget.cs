namespace Brask.Sarvik.UI;

/// <summary>A piece of a bar that shows how far something has come.</summary>
public interface IProgressWidget
{
    /// <param name="progress">From 0 to 1.</param>
    void Set(float progress);
}

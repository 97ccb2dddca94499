namespace Brask.Sarvik.UI;

/// <summary>Something that a list shows.</summary>
public interface ICellPath
{
    /// <returns>The template of the list's cell.</returns>
    string GetCellPath();
}

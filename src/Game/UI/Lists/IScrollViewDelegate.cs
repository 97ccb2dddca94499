namespace Brask.Sarvik.UI;

/// <summary>Knows what a list shows.</summary>
public interface IScrollViewDelegate
{
    int CellCount();

    /// <returns>The template of that cell. Cells of one template are used again for each other.</returns>
    string GetCellPath(int index);

    /// <summary>Fills a cell that comes into view. It may have shown another entry before, so everything in it is set.</summary>
    void SetCell(int index, ScrollViewCell cell);
}

namespace Brask.Sarvik.UI;

/// <summary>The data source of a list.</summary>
public interface IScrollViewDelegate
{
    int CellCount();

    /// <returns>The cell's template path. Cells with the same template are reused for each other.</returns>
    string GetCellPath(int index);

    /// <summary>Fills a cell that comes into view. It may have shown another entry before, so everything in it is set.</summary>
    void SetCell(int index, ScrollViewCell cell);
}

using System.Numerics;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Lists;

/// <summary>Cells that show their number, and a note of each time one was filled.</summary>
internal sealed class NumberedCells(int count) : SimpleScrollView.ISimpleScrollViewDelegate
{
    public int Count { get; set; } = count;

    public List<int> Filled { get; } = [];

    /// <summary>Height of each; nothing: the template's.</summary>
    public Func<int, float>? HeightOf { get; set; }

    public Action<int>? OnFilled { get; set; }

    public int CellCount() => Count;

    public string GetCellPath(int index) => "Tests/ListCell";

    public void SetCell(int index, ScrollViewCell cell)
    {
        Filled.Add(index);
        cell.GetInChildren<Label>()!.Text = $"{index}";
        OnFilled?.Invoke(index);
    }

    public Vector2 GetCellSize(int index) => HeightOf == null ? default : new(200, HeightOf(index));

    public static int NumberOn(ScrollViewCell cell) => int.Parse(cell.GetInChildren<Label>()!.Text);
}

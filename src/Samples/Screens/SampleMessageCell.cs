using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What a player said, as high as his words need.</summary>
internal sealed class SampleMessageCell : ScrollViewCell
{
    [Stored] private Label _Author = null!;
    [Stored] private Label _Time = null!;
    [Stored] private Label _Words = null!;

    public void Show(SampleMessage message) =>
        (_Author.Text, _Time.Text, _Words.Text) = (message.Author, message.Time, message.Words);

    /// <summary>On a template: the height of a cell of that width.</summary>
    public float HeightFor(string words, float width)
    {
        _Words.Text = words;
        return _Words.PreferredSize(width + _Words.Rect.SizeDelta.X).Y - _Words.Rect.SizeDelta.Y;
    }
}

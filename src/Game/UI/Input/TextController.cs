using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Reads and writes the label on its object.</summary>
public sealed class TextController : Component
{
    public string text { get => _TextComponent.Text; set => _TextComponent.Text = value; }

    public Color color { get => _TextComponent.Color; set => _TextComponent.Color = value; }

    private Label _TextComponent => field ??= GetOrAdd<Label>();
}

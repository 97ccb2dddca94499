using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Keeps clicks on a text from what lies behind it.</summary>
public sealed class RichTextLink : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e)
    {
    }
}

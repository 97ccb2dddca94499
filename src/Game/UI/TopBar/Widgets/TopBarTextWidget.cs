using System.Globalization;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A title or a figure in the top bar.</summary>
public sealed class TopBarTextWidget : Component
{
    public Label? Label;
    public string Format = "{0}";
    public bool UseFormat;

    public void SetText(string text) => Label.SafeSetText(UseFormat ? string.Format(CultureInfo.CurrentCulture, Format, text) : text);
}

using Engine;

namespace Brask.Sarvik.UI;

public static class SarvikUIExtensions
{
    /// <summary>For labels that a template may leave out.</summary>
    public static void SafeSetText(this Label? label, string text)
    {
        if (label.Live() is { } living)
            living.Text = text;
    }
}

using System.Globalization;

namespace Brask.Pellam;

public static class PercentSign
{
    private const char NO_BREAK_SPACE = '\u00A0';

    /// <summary>Writes "10%" as "10 %" in cultures that put a space there, such as the German one.</summary>
    public static string WithPercentSpace(this string text)
    {
        var culture = CultureInfo.CurrentCulture;
        bool hasSpace = culture.NumberFormat.PercentPositivePattern == 0 && culture.Name.Length > 0;
        return hasSpace ? text.Replace(" %", "%").Replace("%", NO_BREAK_SPACE + "%") : text;
    }
}
